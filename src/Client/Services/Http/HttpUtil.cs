using System.Collections;
using System.Globalization;
using System.Text.Json;

public static class HttpUtil
{
    public const double DefaultTimeout = 30;

    /// <summary>
    /// Sends a request and calls back when it has ended. The callback must read the data at once, because the request is released
    /// afterwards.
    /// </summary>
    public static IEnumerator StartWebRequest(Action<HttpRequest, bool> callback, Func<HttpRequest> requestCreater, double timeout = DefaultTimeout)
    {
        using var request = requestCreater();
        request.Timeout = timeout;
        yield return request.Send();
        callback(request, request.IsTimedOut);
    }

    /// <summary>Encodes a field of a form as "name=value".</summary>
    public static string FormField(string name, object? value) =>
        $"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "")}";

    /// <summary>Reads the values of a JSON response. Returns false if there is no response or a value is missing.</summary>
    public static bool ReadJson(HttpRequest? answer, Action<JsonElement> read)
    {
        if (answer is { Error: null })
            return ReadJson(answer.Text, read);
        Log.Warning("services", $"There was no answer: {answer?.Error ?? "nothing came in time"}");
        return false;
    }

    public static bool ReadJson(string? text, Action<JsonElement> read)
    {
        if (text is null)
            return false;
        try
        {
            using var document = JsonDocument.Parse(text);
            read(document.RootElement);
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Warning("services", $"The answer of a web service is not as expected: {e.Message}");
            return false;
        }
    }
}
