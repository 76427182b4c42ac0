using System.Collections;

// Actions of the player in a party, such as looking for members or leaving.
public sealed partial class PartyManager
{
    /// <summary>
    /// Starts to look for party members. Afterwards <see cref="recruitFlag"/> tells whether the server has listed the party.
    /// </summary>
    public IEnumerator PartyOfferingTask(Action? callBack, PartyAcceptInfo info)
    {
        yield return CommonUtilBase.WhileConnecting(Offer(info));
        callBack?.Invoke();
    }

    /// <summary>Stops looking for party members.</summary>
    public void CancelMyRecruit()
    {
        netMane.SendPacket(IsAreaParty ? new PartyChangeAcceptRequest(false, 0, 0, 0, "", "", 0, 0.0, 0.0, 0)
            : new PartyChangeAcceptAllChannelRequest(false, 0, 0, 0, "", "", 0, 0, 0, 0));
        myPartyAcceptInfo = null;
    }

    public void CancelRecruit(PartyAcceptInfo info)
    {
        if (isMyRecruit(info))
            CancelMyRecruit();
        PartyButtonDelete(info.seatNo);
    }

    public IEnumerator PartySecede()
    {
        netMane.SendPacket(new PartyLeaveRequest());
        memberInfoS = [];
        leaderCharaNo = 0;
        leaderInfo = null;
        myPartyAcceptInfo = null;
        LookAgain();
        yield break;
    }

    IEnumerator Offer(PartyAcceptInfo info)
    {
        var tables = GlobalResources.instance;
        netMane.SendPacket(new PartyChangeAcceptAllChannelRequest(true, info.amount, 1, tables.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime),
            CommonUtilBase.ReplaceUserInputText(info.comment, permitNewLine: false), info.password, 0, tables.constData.maxReincarnation,
            info.min_fighting_power, info.max_fighting_power));
        yield return null;
        // The server's first response may still show the state before the request, so the party is requested up to twice.
        for (var tries = 0; tries < 2 && !recruitFlag; tries++)
        {
            yield return CommonApi.GetPartyMemberListStart(SetPartyInfo);
            yield return GetPartyAcceptInfoTask();
        }
    }
}
