using System.Security.Cryptography;

namespace Engine;

/// <summary>
/// Stores a short secret of the player in an encrypted file that only the current user can read. The key is in another folder.
/// </summary>
public sealed class SecretFile(string name)
{
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    /// <summary>Milliseconds between two attempts to take the lock, and after which this game continues without it.</summary>
    const int Pause = 10, Patience = 10_000;

    string DataPath => Path.Combine(UserFolders.Data, name + ".secret");
    string KeyPath => Path.Combine(UserFolders.Keys, name + ".key");
    static string LockPath => Path.Combine(UserFolders.Keys, "secrets.lock");

    /// <summary>
    /// Returns the secret, and stores a new one if there is none. Games that start at the same time all get the same secret.
    /// </summary>
    public byte[] ReadOrCreate(Func<byte[]> create)
    {
        using var held = Lock();
        if (Read() is { } kept)
            return kept;
        var secret = create();
        Store(secret);
        return secret;
    }

    /// <summary>
    /// Returns the secret; null if there is none. A damaged file is renamed together with its key, and its name is logged.
    /// </summary>
    public byte[]? Read()
    {
        if (!File.Exists(DataPath))
            return null;
        try
        {
            var sealedText = File.ReadAllBytes(DataPath).AsSpan();
            using var aes = new AesGcm(File.ReadAllBytes(KeyPath), TagSize);
            var secret = new byte[sealedText.Length - NonceSize - TagSize];
            aes.Decrypt(sealedText[..NonceSize], sealedText[(NonceSize + TagSize)..], sealedText.Slice(NonceSize, TagSize), secret);
            return secret;
        }
        catch (Exception e) when (e is CryptographicException or FileNotFoundException or UnauthorizedAccessException or ArgumentException or OverflowException)
        {
            Log.Error("secrets", $"{DataPath} cannot be opened with {KeyPath} ({e.Message}). It was moved to {SetAside(DataPath)}, its key to {SetAside(KeyPath)}.");
            return null;
        }
    }

    /// <summary>Renames a damaged file without overwriting files that were renamed earlier.</summary>
    static string SetAside(string path)
    {
        var aside = path + ".damaged";
        for (var count = 2; File.Exists(aside); count++)
            aside = $"{path}.damaged{count}";
        if (!File.Exists(path))
            return "nowhere, since it is missing";
        File.Move(path, aside);
        return aside;
    }

    /// <summary>Deletes the secret and its key.</summary>
    public void Delete()
    {
        File.Delete(DataPath);
        File.Delete(KeyPath);
    }

    /// <summary>
    /// Replaces the secret. The key stays the same, so that the old file can still be read until the new one is complete.
    /// </summary>
    public void Write(ReadOnlySpan<byte> secret)
    {
        using var held = Lock();
        Store(secret);
    }

    void Store(ReadOnlySpan<byte> secret)
    {
        var sealedText = new byte[NonceSize + TagSize + secret.Length].AsSpan();
        RandomNumberGenerator.Fill(sealedText[..NonceSize]);
        using var aes = new AesGcm(UsableKey(), TagSize);
        aes.Encrypt(sealedText[..NonceSize], secret, sealedText[(NonceSize + TagSize)..], sealedText.Slice(NonceSize, TagSize));
        SafeFile.Write(DataPath, sealedText, isPrivate: true);
    }

    // Keeps other games from replacing the key between its creation and the first secret that needs it. The system releases the lock even
    // after a crash. Returns null if the folder does not allow a lock, because an existing secret can still be read there.
    static FileStream? Lock()
    {
        var path = LockPath;
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Read, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        for (var waited = 0; waited < Patience; waited += Pause)
        {
            try
            {
                return new(path, options);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(Pause);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                break;
            }
        }
        return null;
    }

    // Creates a new key if the existing one is missing, damaged or cannot be read by this user.
    byte[] UsableKey()
    {
        try
        {
            if (File.Exists(KeyPath) && File.ReadAllBytes(KeyPath) is { Length: KeySize } kept)
                return kept;
        }
        catch (UnauthorizedAccessException e)
        {
            Log.Error("secrets", $"{KeyPath} cannot be read: {e.Message}");
        }
        if (File.Exists(KeyPath))
            SetAside(KeyPath);
        var key = RandomNumberGenerator.GetBytes(KeySize);
        SafeFile.Write(KeyPath, key, isPrivate: true);
        return key;
    }
}
