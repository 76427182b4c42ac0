namespace Engine;

/// <summary>A web request that has ended, well or not.</summary>
public interface IWebRequest
{
    string Url { get; }

    /// <summary>Error message; null after a success. An error of the server begins with its status, such as "404 Not Found".</summary>
    string? Error { get; }
}
