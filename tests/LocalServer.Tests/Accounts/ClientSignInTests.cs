using System.Collections;
using com.dravono.auth;
using Morvik.Context;

namespace LocalServer;

/// <summary>The client's account services can sign in to the real server.</summary>
public sealed class ClientSignInTests : ServerTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("player").FullName;

    public ClientSignInTests()
    {
        UserFolders.Use(_folder);
        Begin();
    }

    public override void Dispose()
    {
        GameLoop.Reset();
        Services.instance = null;
        UserFolders.Use(null);
        Directory.Delete(_folder, recursive: true);
        base.Dispose();
    }

    // Resets everything in memory, as after a restart of the game.
    void Begin()
    {
        GameLoop.Reset();
        Services.instance = null;
        ServiceHosts.LocalServer = Server.Address.Authority;
        StringTable.languageType = LanguageType.English;
        StringTable.uiLanguageType = LanguageType.English;
        ServerInfo.currentServerInfo = GameConstants.PublicServerInfo;
    }

    void Run(IEnumerator steps)
    {
        var task = Services.instance.StartTask(steps);
        running.Wait(() =>
        {
            GameLoop.Step(0.001);
            return task.IsDone ? task : null;
        }, "an end of the task");
        Assert.Null(task.Error);
    }

    IEnumerator SignIn(AuthResultCode expected)
    {
        yield return ZovAuthService.Login((result, _) => Assert.Equal(expected, result));
        AccountInfo.SetDravonoId(ZovAuthService.dravonoID);
        AccountInfo.SetDravonoToken(ZovAuthService.dravonoToken);
    }

    [Fact]
    public void APlayerKeepsTheAccountAndItsTokenIsRenewed()
    {
        Run(SignIn(AuthResultCode.SUCCESS_NEW));
        var id = AccountInfo.inst.unique_id;
        var token = AccountInfo.inst.token;

        running.Now += TimeSpan.FromDays(1);
        string? answer = null;
        Run(WWWUtil.WebAPIRequestTask((text, _, _) => answer = text, ServiceHosts.LocalServer, "/utility/usercourse_integration/", WWWUtil.GetWebAPIRequestParamBase()));
        Assert.Equal("[]", answer);
        Assert.NotEqual(token, AccountInfo.inst.token);

        running.Restart();
        Begin();
        Run(SignIn(AuthResultCode.SUCCESS));
        Assert.Equal(id, AccountInfo.inst.unique_id);
    }

    [Fact]
    public void SettingFilesGiveClientTheServerAddress()
    {
        Run(global::CommonUtil.UpdateMorvikSettingsInfo());
        Run(global::CommonUtil.UpdatePlannerSettingsInfo());
        var current = ServerInfo.currentServerInfo!;
        Assert.Equal((Server.GamePort, Server.Address.Authority), (current.port, current.webAPIHttpHost));
        Assert.False(MorvikSetting.Instance.IgnoreStartupWebApiAllOnPlatform);
        Assert.Equal("1.0.0", PlannerSetting.instance.version);
    }
}
