/// <summary>
/// Asks for the login bonuses and receives two blocks of the same layout, first the daily one and
/// then the one for total logins.
/// </summary>
public sealed class LoginBonusGetRequestPacket : EmptyRequestPacket;

/// <summary>Daily gifts for the current login.</summary>
public sealed class LoginBonusGetResponsePacket : ResponsePacket
{
    public LoginBonusPacketDefine.LoginBonusGetInfo dailyLoginBonusInfo, totalLoginBonusInfo;

    public override void Body(Codec c)
    {
        dailyLoginBonusInfo.Body(c);
        totalLoginBonusInfo.Body(c);
    }
}

public static class LoginBonusPacketDefine
{
    public struct LoginBonusGetInfo
    {
        public bool isGetBonus;

        /// <summary>Whether the gift was sent by mail.</summary>
        public bool isSendMailBonus;
        public int chainGainCount, chainLoginCount;

        /// <summary>
        /// Fills the struct in place, so it must be called on the field itself; a copy would leave
        /// the response unchanged.
        /// </summary>
        internal void Body(Codec c)
        {
            c.Bool(ref isGetBonus);
            c.Bool(ref isSendMailBonus);
            c.I32(ref chainGainCount);
            c.I32(ref chainLoginCount);
        }
    }
}
