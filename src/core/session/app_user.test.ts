import { describe, expect, it } from "vitest";
import { JsonRecord } from "../api/json_record";
import { appUserFromStoredJson, appUserToJson, readBirthday, readUserAnswer } from "./app_user";

const read = (data: unknown) =>
  readUserAnswer({ status: 200, mediaType: "application/json", json: new JsonRecord({ data }) });

const server = {
  id: 7,
  name: "مریم",
  token: "a.b.c",
  gender: true,
  birthday: "1990-05-21",
  createdAt: "2022-03-21T08:00:00Z",
  city_id: 3,
  city_name: "قم",
  hasPassword: null,
};

describe("a user of the service", () => {
  it("is read alone or from a list, and stored without its token", () => {
    const user = read([server]);
    expect(user).toEqual(read(server));
    expect(user).toMatchObject({ id: 7, gender: 1, hasPassword: false, city: { id: 3, name: "قم" } });
    expect(user.birthday).toMatchObject({ system: "Shamsi", year: 1369, month: 2, day: 31 });
    expect(user.createdAt).toMatchObject({ year: 1401, month: 1, day: 1 });
    const stored = JSON.stringify(appUserToJson(user));
    expect(appUserFromStoredJson(JsonRecord.parse(stored)!)).toEqual({
      ...user,
      token: undefined,
      refreshToken: undefined,
    });
  });

  it("keeps what an answer does not name, and loses what it empties", () => {
    const known = read(server);
    const answer = (data: unknown) =>
      readUserAnswer({ status: 200, mediaType: "application/json", json: new JsonRecord({ data }) }, known);
    expect(answer(null)).toEqual({ ...known, token: undefined });
    expect(answer({ name: "زهرا", city_id: null, gender: false })).toEqual({
      ...known,
      token: undefined,
      name: "زهرا",
      city: undefined,
      gender: 0,
    });
  });

  it("loses no more than the member that cannot be read", () => {
    expect(read({ ...server, birthday: "soon", gender: 1 })).toMatchObject({
      name: "مریم",
      birthday: undefined,
      gender: undefined,
    });
  });
});

it.each([
  ["1990-05-21T00:00:00.000Z", [1369, 2, 31]],
  ["1369-02-31", [1369, 2, 31]],
  ["1990-02-30", undefined],
  ["1369-12-31", undefined],
  ["", undefined],
])("reads the birthday %s", (text, expected) => {
  const date = readBirthday(text);
  expect(date && [date.year, date.month, date.day]).toEqual(expected);
});
