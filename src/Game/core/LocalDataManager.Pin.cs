using System.Security.Cryptography;

namespace Game;

/// <summary>The parents' PIN. Only its salted hash is kept.</summary>
public partial class LocalDataManager
{
    const string PinKey = "PARENTAL_CONTROL_NUMBER";
    const int SaltLength = 16, HashLength = 32, Rounds = 100_000;

    /// <summary>Reads as the hash, or empty when there is none; writing takes the PIN as typed.</summary>
    public string ParentalControlPinNumber
    {
        get
        {
            var stored = Text(PinKey) ?? "";
            // Older versions kept the PIN itself.
            if (stored != "" && stored.All(char.IsAsciiDigit)) Set(PinKey, stored = Hash(stored, RandomNumberGenerator.GetBytes(SaltLength)));
            return stored;
        }
        set => Set(PinKey, value == "" ? "" : Hash(value, RandomNumberGenerator.GetBytes(SaltLength)));
    }

    public bool MatchParentalControlPin(string pin)
    {
        var stored = ParentalControlPinNumber.Split(':');
        if (stored is not [var salt, _]) return false;
        return CryptographicOperations.FixedTimeEquals(
            System.Text.Encoding.ASCII.GetBytes(Hash(pin, Convert.FromBase64String(salt))),
            System.Text.Encoding.ASCII.GetBytes(ParentalControlPinNumber));
    }

    static string Hash(string pin, byte[] salt)
    {
        var hash = Rfc2898DeriveBytes.Pbkdf2(pin, salt, Rounds, HashAlgorithmName.SHA256, HashLength);
        return $"{Convert.ToBase64String(salt)}:{Convert.ToBase64String(hash)}";
    }
}
