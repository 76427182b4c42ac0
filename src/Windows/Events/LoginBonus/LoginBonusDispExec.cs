/*
 * Runs one coroutine, Show, through what the login left in loginBonusReceive: comeback messages,
 * an extra message, then the gift calendar. Each step waits for its dialog or window before the
 * next begins. At the end the menu icon and the received data are cleared, the caller's action
 * runs and the object destroys itself.
 */
using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>After a login, shows messages and gifts one after the other.</summary>
public sealed class LoginBonusDispExec : Component
{
    Action? resultAction;

    static LoginBonusReceive receive => GameSystem.inst.loginBonusReceive;

    [ModuleInitializer]
    internal static void Register() => MenuIconExec.AddAction(MenuIconDatas.IconKind.LoginBonus, () =>
    {
        UIManager.MainUIVisible = false;
        GameSystem.inst.nowWindowManager = Create(() => UIManager.MainUIVisible = true).Object;
    });

    public static LoginBonusDispExec Create(Action? resultAction)
    {
        var show = new SceneObject(nameof(LoginBonusDispExec)).Add<LoginBonusDispExec>();
        show.resultAction = resultAction;
        return show;
    }

    protected override void OnStart() => StartTask(Show());

    IEnumerator Show()
    {
        foreach (var welcome in receive.comebacks ?? [])
            yield return Tell(welcome.message);
        if (receive.extraLoginResponse is { result: ServerApiResult.GAMEAPIRESULT_OK, message.Length: > 0 } extra)
            yield return Tell(extra.message);
        if (receive.loginBonusResponse is { } gifts)
        {
            // With the packet passed on, the window does not ask the server again.
            var window = LoginBonusController.Create(gifts, isStaging: true);
            window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
            yield return Until.Gone(window);
        }
        MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.LoginBonus);
        // Cleared before resultAction, so that code started by the action does not find the same
        // gifts still waiting.
        receive.ClearLoginBonusInfo();
        resultAction?.Invoke();
        Object.Destroy();
    }

    static OkDialog Tell(string? message) => OkDialog.Create(null, "", message ?? "", DialogBase.BackgroundType.InvisibleButton);
}
