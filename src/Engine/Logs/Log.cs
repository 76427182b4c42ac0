namespace Engine;

/// <summary>Importance of a line in the log.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the log, with its topic, such as "sound".</summary>
public readonly record struct LogLine(DateTimeOffset Time, LogLevel Level, string Subject, string Text);

/// <summary>Log of the whole program. It raises an event for each line. The event's listeners decide where the line is stored.</summary>
public static class Log
{
    /// <summary>Raised for each line. The program writes the lines to files; tests collect them.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Logs normal information about what happened.</summary>
    public static void Info(string subject, string text) => Write(LogLevel.Info, subject, text);

    /// <summary>Logs a problem that the program could handle.</summary>
    public static void Warning(string subject, string text) => Write(LogLevel.Warning, subject, text);

    /// <summary>Logs a failure.</summary>
    public static void Error(string subject, string text) => Write(LogLevel.Error, subject, text);

    /// <summary>Logs an exception that ended one hook, coroutine or event handler.</summary>
    public static void Error(string subject, string where, Exception error) => Write(LogLevel.Error, subject, $"{where}: {error}");

    static void Write(LogLevel level, string subject, string text) =>
        Written?.Invoke(new LogLine(Clock.LocalTime, level, subject, text));
}
