using System.Collections;

/// <summary>Downloads a settings file. If that fails, the player is told and the game quits.</summary>
public abstract class XMLSettingServiceAbstract<T> : HttpServiceAbstract where T : class, new()
{
    bool isLoaded;

    /// <summary>Settings from the last valid file.</summary>
    public T setting { get; private set; } = new();

    protected abstract string url { get; }

    /// <summary>
    /// Downloads the file if it has not been downloaded yet, or if forced. The callback receives true if there are valid settings.
    /// </summary>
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
