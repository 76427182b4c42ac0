using System.Runtime.CompilerServices;

/// <summary>The bonuses of a login, kept until the player looks at them. None is fetched yet.</summary>
public sealed class LoginBonusReceive
{
    public void StartLoginBonusRequest(bool isTitleLogin)
    {
    }

    public void ClearLoginBonusInfo()
    {
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.loginBonusReceive.ClearLoginBonusInfo());
}
