using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Writes the log to files, one for each topic, and keeps the most recent lines for a crash report.</summary>
public sealed partial class LogFiles : IDisposable
{
    const int KeptLines = 200;
    const long LargestFile = 2 << 20;

    /// <summary>Length at which a text is cut off, because some contain whole files from servers, which would fill the disk.</summary>
    const int LongestText = 20_000;

    readonly string? _folder, _file;
    readonly Lock _gate = new();
    // Open files by path; null after a file could not be written.
    readonly Dictionary<string, StreamWriter?> _files = [];
    readonly Queue<string> _last = new();

    /// <summary>Starts to write the log into this folder. Warnings and errors also appear on the console.</summary>
    /// <param name="file">Name of a single file for all topics; null for one file per topic.</param>
    public LogFiles(string folder, string? file = null)
    {
        _file = file;
        try
        {
            _folder = Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Continues without log files, because the game does not need them.
            Console.Error.TryWriteLine($"No logs are kept: {e.Message}");
        }
        Log.Written += Write;
    }

    /// <summary>
    /// Writes a crash report about the error that ended the program. Returns its path, or null if it could not be written.
    /// </summary>
    public string? WriteCrash(string version, Exception error)
    {
        if (_folder is null)
            return null;
        var path = Path.Combine(_folder, string.Create(CultureInfo.InvariantCulture, $"crash-{DateTime.UtcNow:yyyyMMdd-HHmmss}.txt"));
        try
        {
            lock (_gate)
                File.WriteAllText(path, $"""
                    Morvik {version}
                    {Device.Main.SystemName}, {Device.Main.Model}
                    Scene: {Clean(Scenes.Active.Name)}, frame {Clock.Frame}

                    {Clean(error.ToString())}

                    {string.Join(Environment.NewLine, _last)}

                    """);
            return path;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_gate)
        {
            foreach (var file in _files.Values)
                file?.Dispose();
            _files.Clear();
        }
    }

    void Write(LogLine line)
    {
        var message = Clean(line.Text);
        var text = string.Create(CultureInfo.InvariantCulture, $"{line.Time:yyyy-MM-dd HH:mm:ss.fff} {line.Level,-7} {message}");
        if (line.Level != LogLevel.Info)
            Console.Error.TryWriteLine($"{line.Subject}: {message}");
        lock (_gate)
        {
            _last.Enqueue($"{line.Subject}: {text}");
            if (_last.Count > KeptLines)
                _last.Dequeue();
            if (_folder is not null)
                Write(Path.Combine(_folder, $"{_file ?? line.Subject}.log"), _file is null ? text : $"{line.Subject}: {text}");
        }
    }

    void Write(string path, string text)
    {
        var hasFailed = _files.TryGetValue(path, out var file) && file is null;
        try
        {
            file ??= Open(path);
            // Another game with the same folder may have written to this file, or somebody may have emptied it.
            if (file.BaseStream.CanSeek)
                file.BaseStream.Seek(0, SeekOrigin.End);
            // Begins a new line after a failure, because the disk may have taken a part of the last one.
            file.WriteLine(hasFailed ? Environment.NewLine + text : text);
            _files[path] = file;
            // The next line starts a new file, because the program may run for weeks.
            if (file.BaseStream is { CanSeek: true, Length: > LargestFile })
            {
                file.Dispose();
                _files.Remove(path);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Continues without this line, because a full disk is no reason to end the game. The next line opens the file again.
            if (!hasFailed)
                Console.Error.TryWriteLine($"The log {path} cannot be written now: {e.Message}");
            file?.Dispose();
            _files[path] = null;
        }
    }

    static StreamWriter Open(string path)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > LargestFile })
                File.Move(path, path + ".old", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Continues the large file. On Windows, another program that reads it may keep it in its place.
        }
        return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)) { AutoFlush = true };
    }

    // Removes the account's token, which web addresses and form data contain. Anybody who gets a log with the token could play as this
    // player. Also indents all lines but the first, because a text of another player could look like a line of the log otherwise.
    static string Clean(string text)
    {
        if (text.Length > LongestText)
            text = text[..LongestText] + "...";
        return ConsoleExtension.WithoutControls(Secrets.Replace(text, "$1***")).Replace("\n", "\n    ", StringComparison.Ordinal);
    }

    // The names have a greatest length, because a message of nothing but "token" would stop the server for half a second otherwise.
    [GeneratedRegex("""((?:token|password|passwd|secret|session)\w{0,20}"?\s*[=:]\s*"?)[^\s&"',;]+""", RegexOptions.IgnoreCase)]
    static partial Regex Secrets { get; }
}
