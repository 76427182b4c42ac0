/// <summary>The bonuses of a login, kept until the player looks at them. None is fetched yet.</summary>
public sealed partial class LoginBonusReceive
{
    public void StartLoginBonusRequest(bool isTitleLogin)
    {
    }

    public void ClearLoginBonusInfo()
    {
    }
}
