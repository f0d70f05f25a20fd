using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>
/// For what players see before it counts, and could begin anew until it pleases them. The same draw comes out the same again, also
/// after a new start of the server, and nobody's game can tell it in advance.
/// </summary>
public static class Luck
{
    /// <param name="secret">As long as this, since what has come out tells something of it.</param>
    public static Random Of(Guid secret, string draw) => new(BitConverter.ToInt32(SHA256.HashData(Encoding.ASCII.GetBytes($"{secret} {draw}"))));
}
