/*
 * Checks which titles and addresses documentsOf picks by market, account kind and links.
 */
import '@app/texts';
import deployment from 'deployment-settings';
import { documentsOf } from './documents';

/**
 * The second link is no web address, so ordinary accounts must get the deployment's terms instead.
 * The privacy link is left out, which tests its fallback too.
 */
const tc_link = { bp: 'https://example.com/business', non_bp: 'javascript:alert(1)' };
const { terms, privacy } = deployment.legalPages;

test.each([
  ['ph', true, 'Business Account Terms of Use', tc_link.bp, 'Data Privacy Policy'],
  ['ph', false, 'Ordinary Account Terms of Use', terms, 'Data Privacy Policy'],
  ['id', false, 'Terms of Use', terms, 'Data Privacy and Security'],
  ['ID', true, 'Terms of Use', tc_link.bp, 'Data Privacy Policy'],
])('the documents in %s, business %s', (current_country_code, isBusiness, title, url, policy) => {
  expect(documentsOf({ current_country_code, tc_link }, isBusiness)).toEqual([
    { title, url },
    { title: policy, url: privacy },
  ]);
});
