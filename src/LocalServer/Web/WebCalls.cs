using System.Collections.Concurrent;

namespace LocalServer;

/// <summary>
/// Brings web requests to the server's own thread, where the game runs: what they change needs no locks, and they see
/// nothing half done.
/// </summary>
public sealed class WebCalls
{
    readonly ConcurrentQueue<(WebRequest request, TaskCompletionSource<WebAnswer> answer)> _waiting = new();
    readonly Dictionary<string, Func<WebRequest, WebAnswer>> _calls = [];
    readonly HashSet<string> _unknown = [];

    /// <summary>Which requests have to wait for now. A test makes the web slow with it.</summary>
    public Func<WebRequest, bool> Delays { get; set; } = _ => false;

    /// <summary>Says who answers a path. One that ends with a star stands for all below it.</summary>
    public void Add(string path, Func<WebRequest, WebAnswer> answer) => _calls.Add(path, answer);

    /// <summary>Answers a path in another way from now on; gives back the way it was.</summary>
    public Func<WebRequest, WebAnswer> Replace(string path, Func<WebRequest, WebAnswer> answer)
    {
        var before = _calls[path];
        _calls[path] = answer;
        return before;
    }

    public Task<WebAnswer> Ask(WebRequest request)
    {
        var answer = new TaskCompletionSource<WebAnswer>(TaskCreationOptions.RunContinuationsAsynchronously);
        _waiting.Enqueue((request, answer));
        return answer.Task;
    }

    /// <summary>Answers all that wait; what one of them changes in the world lasts as a whole.</summary>
    public void Step(Database database)
    {
        for (var left = _waiting.Count; left > 0 && _waiting.TryDequeue(out var call); left--)
        {
            if (Delays(call.request))
            {
                _waiting.Enqueue(call);
                continue;
            }
            try
            {
                WebAnswer? answer = null;
                database.TransactLazily(() => answer = Answer(call.request));
                call.answer.SetResult(answer!);
            }
            catch (Exception e)
            {
                Log.Error("web", $"'{call.request.Path}' failed", e);
                call.answer.SetResult(new(Trouble.IsFullDisk(e) ? 507 : 500, "text/plain", []));
            }
        }
    }

    public WebAnswer Answer(WebRequest request)
    {
        if (_calls.TryGetValue(request.Path, out var answer)
            || request.Path.IndexOf('/') is > 0 and var folder && _calls.TryGetValue(request.Path[..folder] + "/*", out answer))
            return answer(request);
        if (_unknown.Count < 1000 && _unknown.Add(request.Path))
            Log.Warning("web", $"There is nothing at '{request.Path}'.");
        return WebAnswer.NotFound;
    }
}
