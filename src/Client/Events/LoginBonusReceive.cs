/// <summary>The bonuses of a login, kept until the player looks at them. None is fetched yet.</summary>
public sealed class LoginBonusReceive
{
    public void StartLoginBonusRequest(bool isTitleLogin)
    {
    }

    public void ClearLoginBonusInfo()
    {
    }
}
