using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Vouches for people: guests by a secret, others by e-mail and password as well.</summary>
public class Identities(Database database)
{
    /// <summary>What a device keeps to prove who it is.</summary>
    public record Proof(string Id, string Secret)
    {
        public static Proof For(string id) => new(id, Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)));
    }

    record Known(string Id, string Password);

    /// <summary>How somebody signs in; a guest has no e-mail.</summary>
    public record Account(int Type, string? Email);

    public Account AccountOf(string id)
    {
        const string query = "SELECT type, email FROM identity WHERE id = $1";
        return database.Read(sql => sql.First(query, row => new Account(row.GetInt32(0), row.TextOrNull(1)), id)) ?? new Account(0, null);
    }

    public bool Knows(string id) => database.Read(sql => sql.First("SELECT 1 FROM identity WHERE id = $1", _ => true, id));

    static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    static void Keep(SqliteConnection sql, Proof proof) =>
        sql.Execute("INSERT INTO secret VALUES ($1, $2)", proof.Id, Hash(proof.Secret));

    public async Task<Proof> AddGuest()
    {
        var proof = Proof.For(Guid.NewGuid().ToString());
        await database.Write(sql => Add(sql, proof));
        return proof;
    }

    static void Add(SqliteConnection sql, Proof proof, int type = 0, string? email = null, string? password = null)
    {
        sql.Execute("INSERT INTO identity (id, type, email, password) VALUES ($1, $2, $3, $4)", proof.Id, type, email, password);
        Keep(sql, proof);
    }

    /// <summary>
    /// An id that nobody has is entered anew, so that a lost data file locks nobody out. As long as a player belongs to it,
    /// that would hand the player to whoever names the id.
    /// </summary>
    public async Task<bool> IsRight(Proof proof)
    {
        if (Holds(proof)) return true;
        var isNew = false;
        await database.Write(sql =>
        {
            isNew = sql.Execute("INSERT OR IGNORE INTO identity (id) SELECT $1 WHERE NOT EXISTS (SELECT 1 FROM player WHERE identity = $1)", proof.Id) > 0;
            if (isNew) Keep(sql, proof);
        });
        return isNew;
    }

    bool Holds(Proof proof) => database.Read(sql => sql.First("SELECT 1 FROM secret WHERE identity = $1 AND hash = $2",
        _ => true, proof.Id, Hash(proof.Secret)));

    /// <summary>Null for a wrong password. The first use of an e-mail makes its identity.</summary>
    public async Task<Proof?> SignIn(int type, string email, string password)
    {
        if (Find(email) is not { } account)
        {
            var made = Proof.For(Guid.NewGuid().ToString());
            var hash = await Passwords.Hash(password);
            return await IsFree(sql => Add(sql, made, type, email, hash)) ? made : await SignIn(type, email, password);
        }
        if (!await Passwords.Fits(password, account.Password)) return null;
        var proof = Proof.For(account.Id);
        await database.Write(sql => Keep(sql, proof));
        return proof;
    }

    Known? Find(string email) => database.Read(sql => sql.First("SELECT id, password FROM identity WHERE email = $1",
        row => new Known(row.GetString(0), row.GetString(1)), email));

    /// <summary>False when the e-mail belongs to a player already. Whoever has only looked for one there gives it up.</summary>
    public async Task<bool> Link(string id, int type, string email, string password)
    {
        var hash = await Passwords.Hash(password);
        return await IsFree(sql =>
        {
            sql.Execute("DELETE FROM identity WHERE email = $1 AND id <> $2 AND NOT EXISTS (SELECT 1 FROM player WHERE identity = identity.id)", email, id);
            sql.Execute("UPDATE identity SET type = $2, email = $3, password = $4 WHERE id = $1", id, type, email, hash);
        });
    }

    /// <summary>Runs a change that takes an e-mail; false when somebody has it.</summary>
    async Task<bool> IsFree(Action<SqliteConnection> take)
    {
        try
        {
            await database.Write(take);
            return true;
        }
        catch (SqliteException taken) when (taken.IsTaken)
        {
            return false;
        }
    }

    public Task Delete(string id) => database.Write(sql => Delete(sql, id));

    public static void Delete(SqliteConnection sql, string id) => sql.Execute("DELETE FROM identity WHERE id = $1", id);
}
