using System.Security.Cryptography;
using System.Text;

/// <summary>Encrypts texts that are stored on the device with AES, and calculates MD5 checksums.</summary>
public static class EncryptUtil
{
    static byte[]? ENCRYPT_KEY;
    static byte[]? ENCRYPT_VECTOR;

    public static void SetKey(string keyText)
    {
        if (keyText.Length != 16 || !Ascii.IsValid(keyText))
            throw new ArgumentException("The encryption key must have 16 ASCII characters.", nameof(keyText));
        ENCRYPT_KEY = Encoding.UTF8.GetBytes(keyText);
        ENCRYPT_VECTOR = ENCRYPT_KEY;
    }

    public static MemoryStream Encrypt(string text) => Encrypt(Encoding.UTF8.GetBytes(text));

    public static MemoryStream Encrypt(byte[] bytes)
    {
        using var aes = CreateAes();
        return new MemoryStream(aes.EncryptCbc(bytes, Vector));
    }

    public static MemoryStream? Decrypt(byte[] bytes)
    {
        using var aes = CreateAes();
        try
        {
            return new MemoryStream(aes.DecryptCbc(bytes, Vector));
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    public static string? DecryptToString(byte[] bytes)
    {
        using var stream = Decrypt(bytes);
        return stream is null ? null : Encoding.UTF8.GetString(stream.ToArray());
    }

    public static string GetMd5Sum(string text) => GetMd5Sum(Encoding.UTF8.GetBytes(text));

    public static string GetMd5Sum(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    static byte[] Vector => ENCRYPT_VECTOR ?? throw NoKey();

    static Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = ENCRYPT_KEY ?? throw NoKey();
        return aes;
    }

    static InvalidOperationException NoKey() =>
        new($"There is no encryption key yet: call {nameof(EncryptUtil)}.{nameof(SetKey)} with the client's setting first.");
}
