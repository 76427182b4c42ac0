using System.Collections.Concurrent;

namespace LocalServer;

/// <summary>
/// Passes web requests on to the server's main thread, where the game runs. So their handlers can change game data without locks, and never
/// see a half-finished change.
/// </summary>
public sealed class WebCalls
{
    readonly ConcurrentQueue<(WebRequest request, TaskCompletionSource<WebAnswer> answer)> _waiting = new();
    readonly Dictionary<string, Func<WebRequest, WebAnswer>> _calls = [];
    readonly HashSet<string> _unknown = [];

    /// <summary>Decides which requests are delayed; tests use it to simulate a slow connection.</summary>
    public Func<WebRequest, bool> Delays { get; set; } = _ => false;

    /// <summary>Registers the handler for a path. A path that ends with a star matches all paths below it.</summary>
    public void Add(string path, Func<WebRequest, WebAnswer> answer) => _calls.Add(path, answer);

    /// <summary>Replaces the handler for a path, and returns the former one.</summary>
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

    /// <summary>
    /// Answers waiting requests, as long as there is time in this step. The changes of each request are one transaction.
    /// </summary>
    public void Step(Database database)
    {
        var begun = Clock.Real;
        for (var left = _waiting.Count; left > 0 && Clock.Real <= begun + GameServer.Turn && _waiting.TryDequeue(out var call); left--)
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
