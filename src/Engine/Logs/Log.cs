namespace Engine;

/// <summary>How much a line matters.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the log, with the subject it belongs to.</summary>
public readonly record struct LogLine(DateTimeOffset Time, LogLevel Level, string Subject, string Text);

/// <summary>The log of the whole program; sinks decide where lines go.</summary>
public static class Log
{
    /// <summary>Receives every line; a test collects them here, the program writes them to files.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Writes a line that tells what happened.</summary>
    public static void Info(string subject, string text) => Write(LogLevel.Info, subject, text);

    /// <summary>Writes a line about something that is wrong but was dealt with.</summary>
    public static void Warning(string subject, string text) => Write(LogLevel.Warning, subject, text);

    /// <summary>Writes a line about something that failed.</summary>
    public static void Error(string subject, string text) => Write(LogLevel.Error, subject, text);

    /// <summary>Writes a line about an exception that ended one hook, task or handler.</summary>
    public static void Error(string subject, string where, Exception error) => Write(LogLevel.Error, subject, $"{where}: {error}");

    static void Write(LogLevel level, string subject, string text) =>
        Written?.Invoke(new LogLine(Clock.LocalTime, level, subject, text));
}
