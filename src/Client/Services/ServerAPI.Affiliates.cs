using System.Collections;
using System.Security.Cryptography;
using SystemExtension.Security.Cryptography.SHA256Managed;

namespace Morvik;

// Nothing calls this, because this world has no advertising partners.
public static partial class ServerAPI
{
    /// <summary>
    /// Registers the device with the partner programme. The callback receives the address of a web page to open; empty if there is none.
    /// </summary>
    public static IEnumerator AffiliateRegister(Action<string> dest)
    {
        var device = PluginUtil.GetDeviceUid();
        var page = "";
        using var digest = SHA256.Create();
        var token = digest.ComputeHash(device + ServiceHosts.Key("affiliateSalt"));
        yield return Services.httpService.SendGetRequest(answer => HttpUtil.ReadJson(answer, json =>
        {
            if (json.GetProperty("res").TryGetProperty("url", out var url))
                page = url.GetString() ?? "";
        }), $"https://{ServiceHosts.Find("affiliateHost")}/api/affiliate/register/"
            + $"?title=morvik&{HttpUtil.FormField("hash", device)}&{HttpUtil.FormField("token", token)}");
        // Accepts only https addresses, because the browser would also open local files and programs.
        dest(page.StartsWith("https://", StringComparison.OrdinalIgnoreCase) ? page : "");
    }
}
