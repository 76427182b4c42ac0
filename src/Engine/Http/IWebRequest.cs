namespace Engine;

/// <summary>Result of a web request that has ended, successfully or not.</summary>
public interface IWebRequest
{
    string Url { get; }

    /// <summary>
    /// Error message; null after a success. If the server returned an error, the message begins with its status, such as "404 Not Found".
    /// </summary>
    string? Error { get; }
}
