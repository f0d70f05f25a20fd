using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The tables, as a list of steps. A file remembers how many it has seen; never change a step, add one.</summary>
public static class Migrations
{
    static readonly string[] _steps =
    [
        """
        CREATE TABLE setting (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;

        CREATE TABLE identity (
            id TEXT PRIMARY KEY,
            type INTEGER NOT NULL DEFAULT 0,
            email TEXT UNIQUE,
            password TEXT) WITHOUT ROWID;

        -- One for each device on which somebody signed in.
        CREATE TABLE secret (
            identity TEXT NOT NULL REFERENCES identity (id) ON DELETE CASCADE,
            hash TEXT NOT NULL,
            PRIMARY KEY (identity, hash)) WITHOUT ROWID;

        CREATE TABLE player (
            id TEXT PRIMARY KEY,
            identity TEXT UNIQUE,
            name TEXT NOT NULL,
            device TEXT,
            invite_code TEXT UNIQUE,
            ban INTEGER NOT NULL DEFAULT 0,
            version INTEGER NOT NULL DEFAULT 0,
            document TEXT NOT NULL,
            notes TEXT NOT NULL);

        CREATE TABLE reply (
            identity TEXT NOT NULL,
            key TEXT NOT NULL,
            at INTEGER NOT NULL,
            status INTEGER NOT NULL,
            body BLOB NOT NULL,
            PRIMARY KEY (identity, key));
        CREATE INDEX reply_at ON reply (at);

        CREATE TABLE purchase (
            id TEXT PRIMARY KEY,
            product TEXT NOT NULL,
            confirmed INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        """,
        """
        -- What several players share, such as tribes: one row for each, by the name of its class.
        CREATE TABLE shared (
            kind TEXT NOT NULL,
            id TEXT NOT NULL,
            version INTEGER NOT NULL,
            document TEXT NOT NULL,
            PRIMARY KEY (kind, id)) WITHOUT ROWID;
        """,
        """
        ALTER TABLE player ADD COLUMN sum TEXT NOT NULL DEFAULT '';
        """,
        """
        CREATE TABLE chat_line (
            channel TEXT NOT NULL,
            at INTEGER NOT NULL,
            line TEXT NOT NULL,
            said INTEGER NOT NULL,
            PRIMARY KEY (channel, at)) WITHOUT ROWID;
        CREATE TABLE chat_place (
            player TEXT NOT NULL,
            slot INTEGER NOT NULL,
            channel TEXT NOT NULL,
            seen INTEGER NOT NULL,
            ended INTEGER,
            PRIMARY KEY (player, slot)) WITHOUT ROWID;
        CREATE TABLE chat_report (at INTEGER NOT NULL, report TEXT NOT NULL);
        """,
        """
        INSERT INTO shared (kind, id, version, document)
        SELECT 'Sale', id, 1, json_object('Product', product, 'IsConfirmed', json(iif(confirmed, 'true', 'false'))) FROM purchase;
        DROP TABLE purchase;
        """,
        """
        -- What stands on the fields of the tribe map, each thing by its number. 0 is the field itself, -1 who holds its land.
        CREATE TABLE field (
            field INTEGER NOT NULL,
            id INTEGER NOT NULL,
            records BLOB NOT NULL,
            notes TEXT NOT NULL,
            PRIMARY KEY (field, id)) WITHOUT ROWID;
        """,
        """
        -- What a tribe has earned with relics so far counts for the season that runs now.
        UPDATE shared SET document = json_set(document, '$.SeasonPoints',
            json_object((strftime('%Y', 'now') * 6 + (strftime('%m', 'now') - 1) / 2) || '', document ->> '$.TowerPoints'))
        WHERE kind = 'Tribe' AND document ->> '$.TowerPoints' > 0;
        """,
        """
        ALTER TABLE shared ADD COLUMN sum TEXT NOT NULL DEFAULT '';
        ALTER TABLE field ADD COLUMN sum TEXT NOT NULL DEFAULT '';
        """,
        """
        -- The neighbours' tribes are for players of all languages. Once each was shown to those of one only.
        UPDATE shared SET document = json_set(document, '$.Data.Language', 99), sum = ''
        WHERE kind = 'Tribe' AND iif(json_valid(document), document ->> '$.Data.Master', '') LIKE 'neighbour-%';
        """,
        """
        -- Whatever was said before a connection ended, or the server did, has been heard.
        ALTER TABLE chat_place DROP COLUMN seen;
        ALTER TABLE chat_line DROP COLUMN said;
        """,
        """
        -- Who reports without end is looked up in a moment, and nobody else waits meanwhile.
        DELETE FROM chat_report WHERE NOT json_valid(report);
        CREATE INDEX chat_report_by ON chat_report (report ->> 'reportedBy');
        CREATE INDEX chat_report_of ON chat_report (report ->> 'userId');
        """,
        """
        -- Those who came, looked around and did no more.
        CREATE INDEX player_visitor ON player (version) WHERE version < 10;
        """,
        """
        -- Nobody looks for any of these.
        DROP TABLE chat_place;
        DROP INDEX player_visitor;
        DELETE FROM shared WHERE kind = 'FallenTribe';
        """,
    ];

    public static void Apply(SqliteConnection connection, SafeCopy copy)
    {
        var seen = connection.First("PRAGMA user_version", row => row.GetInt32(0));
        if (seen > 0 && seen < _steps.Length) copy.Make(connection);
        if (seen > _steps.Length)
            throw new NewerDataException($"the data folder was written by a newer version (step {seen} of {_steps.Length})");
        for (var step = seen; step < _steps.Length; step++)
        {
            using var transaction = connection.BeginTransaction();
            connection.Execute(_steps[step]);
            connection.Execute($"PRAGMA user_version = {step + 1}");
            transaction.Commit();
        }
    }
}
