import { AddressType } from './constants/address';

/** Why a field can't stay as it is. A "soft" one is a hint for the analytics, not for the customer. */
export interface FieldFault {
  error: string;
  errorType: string;
}

interface Rule {
  errorRemark: string;
  validationType: string;
  strings?: string[];
  regexList?: string[];
  length?: number;
  minLength?: number;
}

type RuleGroup = Rule | Partial<Record<string, Rule>>;

/** Of the remote settings: a group of rules for each field. */
export interface AddressFormValidationRules {
  enabled?: boolean;
  [group: string]: RuleGroup | boolean | undefined;
}

type Fails = (value: string, rule: Rule) => boolean;

const isListed: Fails = (value, { strings = [] }) => strings.includes(value.toLowerCase());
const matches: Fails = (value, rule) => search(value, rule) === true;
const lacksMatch: Fails = (value, rule) => search(value, rule) === false;
const reachesLength: Fails = (value, { length = Infinity }) => value.length >= length;
const isShorter: Fails = (value, { length = 0 }) => value.length < length;

/** The first rule that fails decides; a rule that the settings lack passes. */
const CHECKS = {
  doorNumber: [
    ['bannedWords', isListed],
    ['regex1', matches],
    ['regex2', matches],
    ['regex3', matches],
    ['regex4', lacksMatch],
    ['maxLength', reachesLength],
    ['minLength', isShorter],
  ],
  flatNumber: [
    ['bannedWords', isListed],
    ['regex1', lacksMatch],
    ['maxLength', reachesLength],
    ['minLength', isShorter],
  ],
  societyName: [
    ['bannedWords', isListed],
    ['regex1', lacksMatch],
  ],
  newSocietyName: [
    ['bannedWords', isListed],
    ['regex1', lacksMatch],
    ['maxLength', reachesLength],
  ],
  buildingName: [
    ['maxLength', reachesLength],
    ['minLength', isShorter],
  ],
  instructionsToIdentify: [
    ['regex1', matches],
    ['regex2', lacksMatch],
    ['maxLength', reachesLength],
  ],
} satisfies Record<string, [string, Fails][]>;

export interface FieldContext {
  type: string;
  /** The society stands in the platform's own list, under a name that nobody here can change. */
  isListedSociety: boolean;
  isNewSociety: boolean;
}

/** What is wrong with the text of one form field, if anything. */
export function findFieldFault(
  field: string,
  value: string,
  rules: AddressFormValidationRules,
  { type, isListedSociety, isNewSociety }: FieldContext,
): FieldFault | undefined {
  if (!rules.enabled) return undefined;
  switch (field) {
    case 'doorNumber':
      if (type === AddressType.INDIVIDUAL_HOUSE) return findDoorFault(value, rules);
      return type === AddressType.UNKNOWN_SOCIETY
        ? check(value, rules['flatNumber'], CHECKS.flatNumber)
        : undefined;
    case 'societyName':
      if (isListedSociety) return undefined;
      return check(
        value,
        rules['societyName'],
        isNewSociety ? CHECKS.newSocietyName : CHECKS.societyName,
      );
    case 'buildingName':
      if (type === AddressType.KNOWN_SOCIETY) return undefined;
      return check(value, rules['buildingName'], CHECKS.buildingName);
    case 'instructions':
    case 'streetAddress': {
      const rule = rules[field] as Rule | undefined;
      return rule && value.length <= (rule.minLength ?? -1) ? faultOf(rule) : undefined;
    }
    default:
      return undefined;
  }
}

/** The directions to the door; riders must not be given phone numbers. */
export function findDirectionsFault(
  text: string,
  rules: AddressFormValidationRules,
): FieldFault | undefined {
  if (!rules.enabled) return undefined;
  return check(text, rules['instructionsToIdentify'], CHECKS.instructionsToIdentify);
}

function findDoorFault(value: string, rules: AddressFormValidationRules): FieldFault | undefined {
  const group = rules['doorNumber'] as Partial<Record<string, Rule>> | undefined;
  const fault = check(value, group, CHECKS.doorNumber);
  // The words of a society are only a hint that the wrong kind of home was chosen.
  return fault && fault.error === group?.['regex1']?.errorRemark
    ? { ...fault, errorType: 'soft' }
    : fault;
}

function check(
  value: string,
  group: RuleGroup | boolean | undefined,
  checks: [string, Fails][],
): FieldFault | undefined {
  if (typeof group !== 'object') return undefined;
  for (const [name, fails] of checks) {
    const rule = (group as Partial<Record<string, Rule>>)[name];
    if (rule && fails(value, rule)) return faultOf(rule);
  }
  return undefined;
}

function faultOf({ errorRemark, validationType }: Rule): FieldFault {
  return { error: errorRemark, errorType: validationType };
}

/** Nothing when the settings hold a broken pattern: that must not keep anybody from saving. */
function search(value: string, { regexList = [] }: Rule): boolean | undefined {
  try {
    return new RegExp(regexList.join('|'), 'i').test(value);
  } catch {
    return undefined;
  }
}
