using System.Text.RegularExpressions;

namespace LocalServer;

public sealed class AccountServiceTests : IDisposable
{
    readonly RunningServer running = new();

    public void Dispose() => running.Dispose();

    [Fact]
    public void ADeviceKeepsItsAccountAndRenewsItsToken()
    {
        var (id, key, token) = running.SignIn();
        Assert.Equal(10, id.Length);
        Assert.NotNull(running.Server.AccountOf(id, token));
        Assert.Null(running.Server.AccountOf(id, key));

        running.Now += TimeSpan.FromHours(13);
        Assert.Null(running.Server.AccountOf(id, token));
        Assert.Equal(401, running.Ask("utility/usercourse_integration/", ("dravono_id", id), ("dravono_token", token)).status);
        running.Restart();
        var renewed = running.SignIn(key, "account/refresh");
        Assert.Equal((id, key), (renewed.id, renewed.key));
        Assert.Equal((200, "[]"), running.Ask("utility/usercourse_integration/", ("dravono_id", id), ("dravono_token", renewed.token)));
    }

    [Fact]
    public void NobodyUsesTheTokenOfAnother()
    {
        var (id, _, _) = running.SignIn();
        var other = running.SignIn();
        Assert.Null(running.Server.AccountOf(id, other.token));
        Assert.Equal(401, running.Ask("account/sign_in", ("key", "wrong")).status);
        Assert.DoesNotContain("<b>", Prepare(id, other.token));
    }

    [Fact]
    public void ACodeBringsTheAccountToAnotherDevice()
    {
        var (id, _, token) = running.SignIn();
        Assert.Equal("""{"relation":false}""", running.Ask($"get/relation/uuid?uuid={id}&legacy_token={token}").text);
        var code = Regex.Match(Prepare(id, token), "<b>(.*)</b>").Groups[1].Value;
        Assert.Equal("""{"relation":true}""", running.Ask($"get/relation/uuid?uuid={id}&legacy_token={token}").text);

        Assert.DoesNotContain("uuidauth://", running.Ask("sms/code/", ("code", "AAAA")).text);
        var page = running.Ask("sms/code/", ("code", code.ToLowerInvariant())).text;
        var passcode = Regex.Match(page, "uuidauth://at=([a-zA-Z0-9]{109})&amp;platform_code=pc").Groups[1].Value;
        var moved = running.SignIn(passcode, "account/passcode", "passcode");
        Assert.Equal(id, moved.id);
        Assert.Equal(id, running.SignIn(moved.key).id);
        Assert.Equal(401, running.Ask("account/passcode", ("passcode", passcode)).status);
    }

    string Prepare(string id, string token) =>
        running.Ask("sms/prepare/", ("uuid", id), ("legacy_token", token), ("method_type_code", "register")).text;
}
