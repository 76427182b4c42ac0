namespace Engine;

/// <summary>A web request that has ended, well or not.</summary>
public interface IWebRequest
{
    string Url { get; }

    /// <summary>What went wrong, none after a success. An error status comes first in the text: "404 Not Found".</summary>
    string? Error { get; }
}
