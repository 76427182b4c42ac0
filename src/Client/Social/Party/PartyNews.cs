using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Handles the server's messages about the party. Most of them also update the party at once, so that the members' names change their
/// colour without delay.
/// </summary>
static class PartyNews
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add("notify_party_join", PartyManagerUI2, Reload, nameAt: 0);
        Add("notify_party_leave", PartyManagerUI4, Reload, nameAt: 0);
        Add("notify_area_party_sece", PartyManagerUI4, Reload, nameAt: 1);
        Add("notify_party_expel", PartyManagerUI3, party =>
        {
            // Players who were removed from the party must leave a quest room with other players. They can stay if they are alone there, or
            // if the room is open to strangers.
            if (QuestMapController.instance is { IsRescueable: false, ParticipantNum: > 1 } room)
                room.StartTask(room.ReturnEntrance(QuestMapController.ReturnType.Forcing));
            party.MyPartyInfoReset();
            party.GetPartyAcceptInfo();
        });
        Add("notify_area_party_diss", PartyManagerUI5, party => party.MyPartyInfoReset());
        Add("notify_party_updated_lvsync", PartyManagerUI1, _ => { });
        NetManager.AddNotification("notify_party_levelup", args =>
        {
            NetManager.ShowNews(string.Format(CompanionRises, Markup.Escape(args.Text(0)), args.Int(1)));
            Follow(Reload);
        });
        NetManager.AddNotification("notify_party_fall", args =>
        {
            NetManager.ShowNews(string.Format(CompanionFalls, Markup.Escape(args.Text(0)), GlobalResources.instance.fieldData.Find(args.Int(1))?.field_jname));
            Follow(Reload);
        });
        NetManager.AddNotification("notify_switch_party_exp_type", args => PartyMessage.ShowChangePartyTypeMessage((PartyMessage.PartyExpMode)args.Int(0)));
    }

    static void Add(string key, TableData text, Action<PartyManager> follow, int? nameAt = null) => NetManager.AddNotification(key, args =>
    {
        NetManager.ShowNews(GetStringTable(text, nameAt is { } at ? Markup.Escape(args.Text(at)) : ""));
        Follow(follow);
    });

    static void Reload(PartyManager party) => NetManager.OnceASecond(party, () => party.GetPartyInfoExec());

    static void Follow(Action<PartyManager> follow)
    {
        if (PartyManager.inst is not { } party || NetManager.inst is not { isLogin: true })
            return;
        follow(party);
        GameSystem.inst.chatDatas.CheckRemarkType();
    }
}
