using com.dravono.auth;
using Morvik.Context;

public class AccountServiceTests : ServicesTest
{
    readonly List<string> _secrets = [];
    int _tokens;
    (AuthResultCode, bool) _result;

    public AccountServiceTests()
    {
        Server.Page("/account/login", form =>
        {
            var isNew = !_secrets.Contains(form);
            if (isNew)
                _secrets.Add(form);
            var account = $$"""{"dravono_id":"100000000{{_secrets.IndexOf(form)}}","dravono_token":"t{{++_tokens}}","is_new":{{(isNew ? "true" : "false")}}}""";
            return (200, System.Text.Encoding.UTF8.GetBytes(account));
        });
        Server.Page("/get/relation/uuid", """{"relation":true}""");
    }

    void SignIn()
    {
        Services.instance = null;
        Run(Steps());

        System.Collections.IEnumerator Steps()
        {
            yield return ZovAuthService.Login((code, isChange) => _result = (code, isChange));
        }
    }

    [Fact]
    public void DeviceKeepsSameAccountAfterFirstStart()
    {
        SignIn();
        Assert.Equal((AuthResultCode.SUCCESS_NEW, true), _result);
        Assert.Equal(("1000000000", "t1"), (ZovAuthService.dravonoID, ZovAuthService.dravonoToken));
        Assert.True(ZovAuthService.isSmsLinked);

        SignIn();
        Assert.Equal(AuthResultCode.SUCCESS, _result.Item1);
        Assert.Equal(("1000000000", "t2"), (ZovAuthService.dravonoID, ZovAuthService.dravonoToken));
        Assert.Single(_secrets);
    }

    [Fact]
    public void LostLoginResponseDoesNotLoseAccount()
    {

        Server.Page("/" + DravonoAuth.LoginPath, "", 500);
        SignIn();
        Assert.Equal((AuthResultCode.UNKNOWN, false), _result);
        SignIn();
        Assert.Single(Server.Requests.Distinct());
    }

    [Fact]
    public void AccountSecretIsNeverStoredInPlainText()
    {
        SignIn();
        var secret = _secrets[0]["secret=".Length..];
        foreach (var file in Directory.GetFiles(UserFolders.Data, "*", SearchOption.AllDirectories))
        {
            Assert.DoesNotContain(secret, File.ReadAllText(file));
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }

        File.WriteAllBytes(Path.Combine(UserFolders.Keys, "account.key"), new byte[32]);
        Assert.Null(new SecretFile("account").Read());
        Assert.True(File.Exists(Path.Combine(UserFolders.Data, "account.secret.damaged")));
    }

    [Fact]
    public void InvalidEncryptionKeyIsRenewedAtSignIn()
    {
        File.WriteAllBytes(Path.Combine(UserFolders.Keys, "account.key"), [1]);
        SignIn();
        SignIn();
        Assert.Equal(AuthResultCode.SUCCESS, _result.Item1);
        Assert.Single(_secrets);
    }

    [Theory]
    [InlineData("CharacterOwner", "t")]
    [InlineData("10000000/1", "t")]
    [InlineData("1000000000", "t\\r\\nSHUTDOWN")]
    public void HarmfulAccountOfVisitedWorldIsRefused(string id, string token)
    {
        HttpHosts.Visited = new($"http://{Server.Host}");
        Server.Page("/account/login", $$"""{"dravono_id":"{{id}}","dravono_token":"{{token}}","is_new":true}""");
        SignIn();
        Assert.Equal((AuthResultCode.UNKNOWN, ""), (_result.Item1, ZovAuthService.dravonoID));
    }

    [Fact]
    public void UnsupportedMobileLoginFailsImmediatelyOnDesktop()
    {
        var answers = new List<object>();
        ZovAuthService.GoogleSignIn((code, _) => answers.Add(code));
        ZovAuthService.AccountMigration(auth.SMSAuth.AuthMethodType.Calling, isDone => answers.Add(isDone));
        GameLoop.Step();
        Assert.Equal([AuthResultCode.ERROR_CANT_FIND_GOOGLE_ACCOUNT, false], answers);
    }
}
