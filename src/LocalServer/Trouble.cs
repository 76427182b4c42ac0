using System.Net.Sockets;
using System.Text;
using Microsoft.AspNetCore.Connections;
using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// Messages for players that explain why the server cannot start, or why a character cannot be played, and what they can do about it.
/// </summary>
public static class Trouble
{
    const int ReadOnly = 8, Input = 10, Full = 13, CannotOpen = 14;
    const int DiskFull = 28, WindowsDiskFull = unchecked((int)0x80070070);
    const int DiskReadOnly = 30, WindowsDiskReadOnly = unchecked((int)0x80070013);

    /// <summary>Maximum length of the data folder's path in bytes. The database allows 512, including the names of its files.</summary>
    const int LongestPath = 490;

    /// <summary>Explains an error to the player; null if it is a bug in the program itself.</summary>
    internal static string? Name(Exception error, ServerOptions options) => error switch
    {
        IOException { InnerException: AddressInUseException } => $"Port {options.Port} is taken. Name another one with --port, or 0 for any that is free.",
        SocketException => $"The game's port, {options.Port + 1}, cannot be used: {error.Message}. Name another one with --port, or 0 for any that is free.",
        // The database reports this general error if there is no disk space for its first temporary file.
        SqliteException { SqliteErrorCode: Input } =>
            $"The disk does not take what the game writes into {options.Data}. Most often it is full: make some room, then start the game again.",
        var _ when IsFullDisk(error) =>
            $"The disk is full. Make some room, then start the game again; your world in {options.Data} is safe.",
        SqliteException { SqliteErrorCode: CannotOpen } when Encoding.UTF8.GetByteCount(options.Data) > LongestPath =>
            $"The path {options.Data} is too long for the file that keeps your world. Choose a shorter one with --data.",
        var _ when IsReadOnlyDisk(error) || error is UnauthorizedAccessException or SqliteException { SqliteErrorCode: ReadOnly or CannotOpen } =>
            $"The game may not write in {options.Data}, where it keeps your world. Allow that, or choose another folder with --data.",
        InvalidDataException or EndOfStreamException or FileNotFoundException or DirectoryNotFoundException =>
            $"Some of the game's own files in {options.Content} are missing or damaged. Please install it anew; your world is safe.",
        IOException or SqliteException or NotSupportedException => error.Message,
        _ => null,
    };

    /// <summary>Message with the names of characters that cannot be played although the server runs; null if there are none.</summary>
    public static string? Missing(Server server)
    {
        string[] names = [.. server.Characters.Unreadable(),
            .. server.Characters.All().Where(character => server.Accounts.Find(character.Account) is null).Select(character => character.Name)];
        return names.Length == 0 ? null
            : $"Missing from your world: {string.Join(", ", names)}. What it keeps of them cannot be read. Nothing is deleted, and an update of the game may bring them back.";
    }

    /// <summary>Message for a player who has chosen a port, while the world is still open at another one.</summary>
    public static string OtherPort(int port, int wanted) =>
        $"Your world is already open at port {port}. To open it at port {wanted}, close all games, and start again when your friends have left.";

    /// <summary>Whether an error probably means that the disk is full.</summary>
    public static bool IsFullDisk(Exception error) =>
        error is SqliteException { SqliteErrorCode: Full or Input } or IOException { HResult: DiskFull or WindowsDiskFull };

    /// <summary>Whether an error means that nothing on this disk can be changed.</summary>
    public static bool IsReadOnlyDisk(Exception error) => error is IOException { HResult: DiskReadOnly or WindowsDiskReadOnly };
}
