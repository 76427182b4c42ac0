using System.Collections;

/// <summary>Fetches one setting file. Without it the game cannot go on: the player is told and the game ends.</summary>
public abstract class XMLSettingServiceAbstract<T> : HttpServiceAbstract where T : class, new()
{
    bool isLoaded;

    /// <summary>What the last good file said.</summary>
    public T setting { get; private set; } = new();

    protected abstract string url { get; }

    /// <summary>Fetches the file when there is none yet, or anew when forced. The callback gets whether there is one.</summary>
    public TaskHandle Refresh(Action<bool>? callback, bool isForceUpdate) => StartTask(RefreshInternal(callback, isForceUpdate));

    IEnumerator RefreshInternal(Action<bool>? callback, bool isForceUpdate)
    {
        if (!isLoaded || isForceUpdate)
        {
            T? read = null;
            yield return Fetch();
            if (read is null)
            {
                yield return NetManager.inst?.AwaitServer();
                yield return Fetch();
            }
            if (read is null)
            {
                yield return CommonApiBase.MessageBoxTask(StringTable.LoginUI_Error);
                Services.ApplicationQuit(true);
                yield return new Until(() => false);
            }
            setting = read!;
            isLoaded = true;

            IEnumerator Fetch() => SendGetRequest(request => read = Read(request), url);
        }
        callback?.Invoke(true);
    }

    T? Read(HttpRequest? request)
    {
        if (request is not { Error: null })
        {
            Log.Error("services", $"{url} cannot be fetched: {request?.Error ?? "no answer"}");
            return null;
        }
        try
        {
            return CommonUtilBase.LoadFromXmlBinThrowsException<T>(request.Data);
        }
        catch (InvalidOperationException e)
        {
            Log.Error("services", $"{url} cannot be read", e);
            return null;
        }
    }
}
