/// <summary>
/// Gives tests a web request whose address and error are fixed.
/// </summary>
public sealed record EndedRequest(string Url, string? Error) : IWebRequest;
