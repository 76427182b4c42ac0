using System.Diagnostics.CodeAnalysis;

namespace KilnEngineExtension.Networking.KilnWebRequest;

public static class Extension
{
    public static bool IsError([NotNullWhen(false)] this IWebRequest? request) => request == null || request.Error != null;
}
