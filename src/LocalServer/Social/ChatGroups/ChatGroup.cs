using System.Security.Cryptography;

namespace LocalServer;

/// <summary>A chat room. Its members stay in it while they are offline.</summary>
public sealed class ChatGroup : NumberedRecord
{
    const int SaltSize = 16, HashSize = 32, Rounds = 10_000;

    /// <summary>IDs of the members: the leader first, the others in the order in which they joined.</summary>
    public List<int> Members = [];

    public string Comment = "";

    /// <summary>Number of members that the leader is looking for.</summary>
    public int Wanted;

    public bool IsRecruiting;

    /// <summary>Salt and hash of the password; null if there is no password.</summary>
    public byte[]? Lock;

    public int Owner => Members[0];

    public void SetPassword(string password)
    {
        if (password.Length == 0)
        {
            Lock = null;
            return;
        }
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        Lock = [.. salt, .. Digest(password, salt)];
    }

    public bool Opens(string password) =>
        Lock is null || CryptographicOperations.FixedTimeEquals(Digest(password, Lock[..SaltSize]), Lock.AsSpan(SaltSize));

    static byte[] Digest(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashSize);
}
