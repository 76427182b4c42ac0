/// <summary>Web pages over the game, for signing in. A desktop has no browser inside the game: each page answers with an error.</summary>
public sealed class AuthWebViewObject : Component
{
    public event Action<string>? OnReceivedErrorEvent;

    public bool IsReady() => false;

    public void LoadURL(string url)
    {
        Log.Warning("services", $"{url} was not opened: pages for signing in are not available on a desktop.");
        OnReceivedErrorEvent?.Invoke(url);
    }

    public void PostURL(string url, string data) => LoadURL(url);
}
