/**
 * Builds the rules for the text fields of the address form as plain data, with nothing here that
 * runs them. Small helpers join a check to its remark and mark it 'hard', and the table at the end
 * groups the results by field. Three fields share this one list, so a word added here is banned in
 * all of them.
 */
const BANNED_STRINGS = ['0', 'na', ',,', ',', '.', '00', 'no', ',,', '..', '...'];

const bannedWords = (errorRemark: string) => ({
  strings: BANNED_STRINGS,
  errorRemark,
  validationType: 'hard',
});
/**
 * The rule doesn't say whether a match is wanted. Going by the remarks, 'floor' must be absent
 * from a door number while a digit must be present.
 */
const pattern = (regexList: string[], errorRemark: string) => ({
  regexList,
  errorRemark,
  validationType: 'hard',
});
/**
 * Serves as upper and as lower limit: the key it is stored under, `maxLength` or `minLength`,
 * tells which.
 */
const length = (limit: number, errorRemark: string) => ({
  length: limit,
  errorRemark,
  validationType: 'hard',
});

/**
 * Without anchors the digit may stand anywhere: '12B' and 'B-12' match, 'Rose' doesn't.
 */
const AT_LEAST_ONE_DIGIT = pattern(['[0-9]{1}'], 'Text must contain atleast one numeric character');
const AT_MOST_20 = length(20, 'Text must not contain more than 20 characters');
const AT_LEAST_1 = length(1, 'Text must contain atleast 1 alphabetical characters');
/**
 * Holds its limit in `minLength`, not in `length` as the rules from the helper do, and is itself
 * the field's entry instead of one of several named rules.
 */
const LONGER_THAN_5 = {
  minLength: 5,
  errorRemark: 'Text has to be more than 5 alphabetical characters',
  validationType: 'hard',
};

/**
 * In `societyName`, `(.*[a-z]){5}` asks for five letters in any positions: 'ab 12 cde' has them,
 * 'oak 12' has three.
 */
export const ADDRESS_FORM_VALIDATION = {
  enabled: true,
  doorNumber: {
    bannedWords: bannedWords('Please enter valid house/plot number'),
    regex1: pattern(
      ['wing', 'block', 'society', 'residency', 'building', 'sector'],
      'Please select apartment as house type',
    ),
    regex2: pattern(['floor'], 'Please enter floor in floor field'),
    regex3: pattern(['near'], 'Please fill landmark details in landmark field below'),
    regex4: AT_LEAST_ONE_DIGIT,
    maxLength: AT_MOST_20,
    minLength: AT_LEAST_1,
  },
  flatNumber: {
    bannedWords: bannedWords('Please enter valid flat number'),
    regex1: AT_LEAST_ONE_DIGIT,
    maxLength: AT_MOST_20,
    minLength: AT_LEAST_1,
  },
  societyName: {
    bannedWords: bannedWords('Please enter valid society name'),
    regex1: pattern(['(.*[a-z]){5}'], 'Text must contain atleast 5 alphabetical characters'),
    maxLength: length(45, 'Text must not contain more than 45 characters'),
  },
  instructions: LONGER_THAN_5,
  streetAddress: LONGER_THAN_5,
  buildingName: {
    maxLength: length(35, 'Text must not contain more than 35 characters'),
    minLength: length(1, 'Text must not contain more than 1 characters'),
  },
};
