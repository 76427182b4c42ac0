/*
 * Treats a missing request as failed, so that callers may use the request without a null check
 * after false.
 */
using System.Diagnostics.CodeAnalysis;

namespace KilnEngineExtension.Networking.KilnWebRequest;

public static class Extension
{
    public static bool IsError([NotNullWhen(false)] this IWebRequest? request) => request is null || request.Error is not null;
}
