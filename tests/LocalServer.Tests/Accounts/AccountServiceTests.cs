using System.Text.RegularExpressions;

namespace LocalServer;

public sealed class AccountServiceTests : ServerTest
{
    [Fact]
    public void ADeviceKeepsItsAccountAndRenewsItsToken()
    {
        var (id, token, secret) = running.SignIn();
        Assert.Equal(10, id.Length);
        Assert.Equal(200, running.Ask("account/check", ("dravono_id", id), ("dravono_token", token)).status);

        running.Now += TimeSpan.FromHours(13);
        Assert.Equal(401, running.Ask("account/check", ("dravono_id", id), ("dravono_token", token)).status);
        running.Restart();
        var renewed = running.SignIn(secret);
        Assert.Equal(id, renewed.id);
        Assert.Equal((200, "[]"), running.Ask("utility/usercourse_integration/", ("dravono_id", id), ("dravono_token", renewed.token)));
    }

    [Fact]
    public void TokenOfAnotherAccountIsRejected()
    {
        var (id, _, secret) = running.SignIn();
        var other = running.SignIn();
        Assert.Null(Server.AccountOf(id, other.token));
        Assert.Null(Server.AccountOf(id, secret));
        Assert.Equal(401, running.Ask("account/login", ("secret", "short")).status);
        Assert.DoesNotContain("<b>", Prepare(id, other.token));
    }

    [Theory]
    [InlineData("ja-JP, en", "ja")]
    [InlineData("j", "j")]
    public void AccountKeepsTwoLettersOfItsLanguages(string languages, string kept)
    {
        running.AddHeader("Accept-Language", languages);
        Assert.Equal(kept, Server.Accounts.Find(running.SignIn().id)!.Language);
    }

    [Fact]
    public void TransferCodeMovesAccountToAnotherDevice()
    {
        var (id, token, _) = running.SignIn();
        Assert.Equal("""{"relation":false}""", running.Ask($"get/relation/uuid?uuid={id}&legacy_token={token}").text);
        var code = Regex.Match(Prepare(id, token), "<b>(.*)</b>").Groups[1].Value;
        Assert.Equal("""{"relation":true}""", running.Ask($"get/relation/uuid?uuid={id}&legacy_token={token}").text);

        Assert.DoesNotContain("uuidauth://", running.Ask("sms/code/", ("code", "AAAA")).text);
        var page = running.Ask("sms/code/", ("code", Wide(code.ToLowerInvariant()))).text;
        var passcode = Regex.Match(page, "uuidauth://at=([a-zA-Z0-9]{109})&amp;platform_code=pc").Groups[1].Value;
        var other = running.SignIn();
        Assert.Equal(id, running.SignIn(other.secret, passcode).id);
        Assert.Equal(id, running.SignIn(other.secret).id);
        Assert.Equal(401, running.Ask("account/passcode", ("secret", other.secret), ("passcode", passcode)).status);
    }

    [Fact]
    public void TransferPageWarnsOfCharactersLostOnThisDevice()
    {
        var (id, token, _) = running.SignIn();
        Assert.DoesNotContain("Get a code", Prepare(id, token, "calling"));
        Server.Characters.Add(new() { Account = Server.Accounts.Find(id)!.No, Name = "Wren" });
        Assert.Matches("Wren.*Get a code", Prepare(id, token, "calling"));
    }

    // Converts the code to full-width letters, as Japanese input methods write it.
    static string Wide(string code) => string.Concat(code.Select(sign => char.IsAsciiLetterOrDigit(sign) ? (char)(sign + 0xFEE0) : sign));

    string Prepare(string id, string token, string method = "register") =>
        running.Ask("sms/prepare/", ("uuid", id), ("legacy_token", token), ("method_type_code", method)).text;
}
