using System.Collections.Concurrent;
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
    /// <summary>Each player stays in the file for ever. Two thousand may come at once, and after that somebody each second.</summary>
    readonly TokenBucketRateLimiter _newcomers = new(new()
    {
        TokenLimit = 2000, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1),
    });

    /// <summary>Tokens from before their end still go around, and must not bring them back.</summary>
    readonly ConcurrentDictionary<string, bool> _gone = [];

    /// <summary>
    /// Two places to work out passwords: one for the first try at an address that is known, and one for all others. So those who guess
    /// keep nobody waiting who knows the password.
    /// </summary>
    readonly Passwords _firstTries = new(), _others = new();

    /// <summary>Known addresses for which somebody tries a password, or has tried a wrong one last.</summary>
    readonly ConcurrentDictionary<string, bool> _tried = [];

    /// <summary>What a device keeps to prove who it is.</summary>
    public record Proof(string Id, string Secret)
    {
        public static Proof New() => For(Guid.NewGuid().ToString());

        public static Proof For(string id) => new(id, Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)));

        public Tokens.Bearer Newcomer => new(Id, Hash(Secret));
    }

    record Known(string Id, string Password, bool HasPlayer);

    /// <summary>How somebody signs in; a guest has no e-mail.</summary>
    public record Account(int Type, string? Email);

    public Account AccountOf(string id)
    {
        const string query = "SELECT type, email FROM identity WHERE id = $1";
        return database.Read(sql => sql.First(query, row => new Account(row.GetInt32(0), row.TextOrNull(1)), id)) ?? new Account(0, null);
    }

    public bool Knows(string id) => database.Read(sql => Knows(sql, id));

    public static bool Knows(SqliteConnection sql, string id) => sql.First("SELECT 1 FROM identity WHERE id = $1", _ => true, id);

    static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Lets somebody have a first player. A token outlives the account that it was made for; a game that starts anew has another.</summary>
    public void Welcome(Tokens.Bearer bearer)
    {
        if (_gone.ContainsKey(bearer.Identity) || bearer.Secret is null && !Knows(bearer.Identity))
            throw new Refusal(NetworkErrorCode.AuthError, "nobody vouches for the sender any more");
        if (!_newcomers.AttemptAcquire().IsAcquired) throw new BadHttpRequestException("too many newcomers", StatusCodes.Status503ServiceUnavailable);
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
    public Tokens.Bearer? Check(Proof proof)
    {
        if (Holds(proof)) return new(proof.Id, null);
        const string query = "SELECT 1 FROM identity WHERE id = $1 UNION ALL SELECT 1 FROM player WHERE identity = $1";
        if (database.Read(sql => sql.First(query, _ => true, proof.Id))) return null;
        _gone.TryRemove(proof.Id, out _);
        return proof.Newcomer;
    }

    bool Holds(Proof proof) => database.Read(sql => sql.First("SELECT 1 FROM secret WHERE identity = $1 AND hash = $2",
        _ => true, proof.Id, Hash(proof.Secret)));

    /// <summary>Null for a wrong password. The first use of an e-mail makes its identity.</summary>
    public async Task<Proof?> SignIn(int type, string email, string password, CancellationToken end)
    {
        if (Find(email) is { } account)
        {
            var place = _tried.TryAdd(account.Id, true) ? _firstTries : _others;
            if (await place.Fits(password, account.Password, end))
            {
                _tried.TryRemove(account.Id, out _);
                var proof = Proof.For(account.Id);
                await database.Write(sql => Keep(sql, proof.Id, Hash(proof.Secret)));
                return proof;
            }
            if (account.HasPlayer) return null;
        }
        var made = Proof.New();
        var hash = await _others.Hash(password, end);
        return await Take(made.Newcomer, type, email, hash) ? made : await SignIn(type, email, password, end);
    }

    Known? Find(string email) => database.Read(sql => sql.First(
        "SELECT id, password, EXISTS (SELECT 1 FROM player WHERE identity = identity.id) FROM identity WHERE email = $1",
        row => new Known(row.GetString(0), row.GetString(1), row.GetBoolean(2)), email));

    /// <summary>False when the e-mail belongs to an identity already.</summary>
    public async Task<bool> Link(Tokens.Bearer bearer, int type, string email, string password, CancellationToken end) =>
        await Take(bearer, type, email, await _others.Hash(password, end));

    /// <summary>An address belongs to a player. Whoever has only looked for one there gives it up.</summary>
    async Task<bool> Take(Tokens.Bearer bearer, int type, string email, string password)
    {
        try
        {
            await database.Write(sql =>
            {
                sql.Execute("DELETE FROM identity WHERE email = $1 AND id <> $2 AND NOT EXISTS (SELECT 1 FROM player WHERE identity = identity.id)",
                    email, bearer.Identity);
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

    /// <summary>A player has left for good.</summary>
    public void Forget(string id) => _gone[id] = true;

    public Task Delete(string id) => database.Write(sql => Delete(sql, id));

    public static void Delete(SqliteConnection sql, string id) => sql.Execute("DELETE FROM identity WHERE id = $1", id);
}
