using System.Security.Cryptography;

namespace LocalServer;

/// <summary>A chat room. Its members stay in it while they are away.</summary>
public sealed class ChatGroup : NumberedRecord
{
    const int SaltSize = 16, HashSize = 32, Rounds = 10_000;

    /// <summary>Members: the leader first, then in the order in which they joined.</summary>
    public List<int> Members = [];

    public string Comment = "";

    /// <summary>Number of members that the leader wants.</summary>
    public int Wanted;

    public bool IsRecruiting;

    /// <summary>Salt and digest of the password; null if everybody may join.</summary>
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
