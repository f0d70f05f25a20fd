using System.Security.Cryptography;
using System.Text;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Vouches for people: guests by a secret, others by e-mail and password as well. A newcomer is entered together with the player, so
/// that proofs without players, made up or not, take no room.
/// </summary>
public class Identities(Database database)
{
    /// <summary>Ten thousand may come at once, with 200 megabytes, and after that somebody each second.</summary>
    public RateLimiter Newcomers { get; init; } = new TokenBucketRateLimiter(new()
    {
        TokenLimit = 10_000, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1),
    });

    /// <summary>Likewise for addresses to which no player belongs yet.</summary>
    readonly TokenBucketRateLimiter _addresses = new(new() { TokenLimit = 2000, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1) });

    /// <summary>So many stay who were hardly here. The next one takes the place of another.</summary>
    public int MostVisitors { get; init; } = 10_000;

    public bool HasRoom => !database.Read(sql => sql.First("SELECT 1 FROM player WHERE version < 10 LIMIT 1 OFFSET $1", _ => true, MostVisitors - 1));

    /// <summary>What a device keeps to prove who it is.</summary>
    public record Proof(string Id, string Secret)
    {
        public static Proof New() => For(Guid.NewGuid().ToString());

        public static Proof For(string id) => new(id, Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)));

        public Tokens.Bearer Newcomer => new(Id, Hash(Secret));
    }

    record Known(string Id, string Password);

    /// <summary>How somebody signs in; a guest has no e-mail.</summary>
    public record Account(int Type, string? Email);

    public Account AccountOf(string id)
    {
        const string query = "SELECT type, email FROM identity WHERE id = $1";
        return database.Read(sql => sql.First(query, row => new Account(row.GetInt32(0), row.TextOrNull(1)), id)) ?? new Account(0, null);
    }

    public static bool Knows(SqliteConnection sql, string id) => sql.First("SELECT 1 FROM identity WHERE id = $1", _ => true, id);

    static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>
    /// Whether somebody may have a first player, or an address. A token outlives the account that it was made for, of which the last
    /// answer is still kept; a game that starts anew has another.
    /// </summary>
    public bool Trusts(Tokens.Bearer bearer) => database.Read(sql =>
        Knows(sql, bearer.Identity) || bearer.Secret is not null && !Replies.Knows(sql, bearer.Identity));

    /// <summary>Lets somebody have a first player; false when too many come at once, and somebody has to leave for this one.</summary>
    public bool Welcome(Tokens.Bearer bearer)
    {
        if (!Trusts(bearer)) throw new Refusal(NetworkErrorCode.AuthError, "nobody vouches for the sender any more");
        return Newcomers.AttemptAcquire().IsAcquired;
    }

    /// <summary>Does nothing for those who are known.</summary>
    public static void Enter(SqliteConnection sql, Tokens.Bearer bearer)
    {
        if (bearer.Secret is { } secret && sql.Execute("INSERT OR IGNORE INTO identity (id) VALUES ($1)", bearer.Identity) > 0)
            Keep(sql, bearer.Identity, secret);
    }

    /// <summary>Nobody has a thousand devices. One more takes the place of any.</summary>
    static void Keep(SqliteConnection sql, string id, string secret)
    {
        sql.Execute("DELETE FROM secret WHERE identity = $1 AND hash IN (SELECT hash FROM secret WHERE identity = $1 LIMIT -1 OFFSET 999)", id);
        sql.Execute("INSERT INTO secret VALUES ($1, $2)", id, secret);
    }

    /// <summary>
    /// Null for a wrong proof. With an id that nobody has it is one of a newcomer, so that a lost data file locks nobody out. As long
    /// as a player belongs to the id, that would hand the player to whoever names it.
    /// </summary>
    public async Task<Tokens.Bearer?> Check(Proof proof)
    {
        if (Holds(proof)) return new(proof.Id, null);
        const string query = "SELECT 1 FROM identity WHERE id = $1 UNION ALL SELECT 1 FROM player WHERE identity = $1";
        if (database.Read(sql => sql.First(query, _ => true, proof.Id))) return null;
        if (database.Read(sql => Replies.Knows(sql, proof.Id))) await database.Write(sql => Replies.Forget(sql, proof.Id));
        return proof.Newcomer;
    }

    bool Holds(Proof proof) => database.Read(sql => sql.First("SELECT 1 FROM secret WHERE identity = $1 AND hash = $2",
        _ => true, proof.Id, Hash(proof.Secret)));

    /// <summary>Null for a wrong password. The first use of an e-mail makes its identity.</summary>
    public async Task<Proof?> SignIn(int type, string email, string password)
    {
        if (Find(email) is not { } account)
        {
            var made = Proof.New();
            var hash = await Passwords.Hash(password);
            return await Take(made.Newcomer, type, email, hash, isLink: false) ? made : await SignIn(type, email, password);
        }
        if (!await Passwords.Fits(password, account.Password)) return null;
        var proof = Proof.For(account.Id);
        await database.Write(sql => Keep(sql, proof.Id, Hash(proof.Secret)));
        return proof;
    }

    Known? Find(string email) => database.Read(sql => sql.First("SELECT id, password FROM identity WHERE email = $1",
        row => new Known(row.GetString(0), row.GetString(1)), email));

    /// <summary>False when the e-mail belongs to an identity already.</summary>
    public async Task<bool> Link(Tokens.Bearer bearer, int type, string email, string password) =>
        await Take(bearer, type, email, await Passwords.Hash(password), isLink: true);

    /// <summary>An address belongs to a player. Whoever has only looked for one there gives it up to whoever brings one.</summary>
    async Task<bool> Take(Tokens.Bearer bearer, int type, string email, string password, bool isLink)
    {
        if (bearer.Secret is not null && !_addresses.AttemptAcquire().IsAcquired)
            throw new BadHttpRequestException("too many newcomers", StatusCodes.Status503ServiceUnavailable);
        const string playerless =
            "SELECT id FROM identity WHERE email = $1 AND id <> $2 AND NOT EXISTS (SELECT 1 FROM player WHERE identity = identity.id)";
        try
        {
            await database.Write(sql =>
            {
                foreach (var id in isLink ? sql.All(playerless, row => row.GetString(0), email, bearer.Identity) : [])
                {
                    Delete(sql, id);
                    // Nobody has left: that one may still have a player, without the address.
                    Replies.Forget(sql, id);
                }
                Enter(sql, bearer);
                sql.Execute("UPDATE identity SET type = $2, email = $3, password = $4 WHERE id = $1", bearer.Identity, type, email, password);
            });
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
