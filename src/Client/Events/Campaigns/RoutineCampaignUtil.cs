/// <summary>Finds the running campaigns, and marks the NPCs whose offers are part of them.</summary>
public static class RoutineCampaignUtil
{
    /// <summary>
    /// Read anew at each access, so campaigns begin and end for the callers without any cached
    /// state.
    /// </summary>
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    public static string campaignText =>
        $"<color={GameConstants.campainColor}>{StringTable.GetStringTable(StringTable.TableData.RoutineCampaignUI1)}</color>";

    public static string campaignTextLine => campaignText + "\n";

    /// <summary>
    /// A null element counts as not running. The change time moves only the day of the week: if it
    /// is 05:00, Monday 03:00 still counts as Sunday, while the start and end dates are compared
    /// with the unshifted time.
    /// </summary>
    public static bool CheckActiveCampaign(RoutineCampaignElement? element) =>
        element?.IsActive(Now, GlobalResources.instance.constData.routineCampaignWeekChangeTime) ?? false;

    /// <summary>
    /// IDs below 1 stand for no campaign and are answered without a search in the table. An unknown
    /// ID and a campaign that is not running both give null too, so a result that is not null can
    /// be applied at once.
    /// </summary>
    public static RoutineCampaignElement? FindActiveCampaignById(int campainId) =>
        campainId >= 1 && GlobalResources.instance.routineCampaignData.Find(campainId) is { } campaign && CheckActiveCampaign(campaign) ? campaign : null;

    public static RoutineCampaignElement? FindActiveCampaign(QuestElement? quest) => quest is null ? null : FindActiveCampaignById(quest.campaignId);
    public static RoutineCampaignElement? FindActiveCampaign(DungeonElement? dungeon) => dungeon is null ? null : FindActiveCampaignById(dungeon.campaignId);
    public static RoutineCampaignElement? FindActiveCampaign(LeagueSettingElement? league) => league is null ? null : FindActiveCampaignById(league.campaignId);

    /// <summary>Text above an NPC's name if a campaign is running for the NPC's offers; otherwise empty.</summary>
    public static string GetCampaignNPCText(NPCElement? npc) => npc?.npcType switch
    {
        NPCType.Dungeon or NPCType.TechBattle or NPCType.Defense => GetCampaignDungeon(npc),
        NPCType.Quest => GetCampaignQuestNPCText(npc),
        NPCType.League => GetCampaignLeagueNPCText(npc),
        _ => "",
    };

    /// <summary>
    /// One matching quest is enough for the text. The quest must belong to one of the NPC's shop
    /// numbers, be shown before it is accepted, and be open now by its own period and weekdays, as
    /// well as have a running campaign.
    /// </summary>
    public static string GetCampaignQuestNPCText(NPCElement npc)
    {
        // Taken once so that the quests are all judged by the same moment. The campaign check
        // reads the clock itself.
        var now = Now;
        var quest = GlobalResources.instance.questData.FindAll(quest => quest.campaignId >= 1).Find(quest =>
            quest is { isPermitLocale: true, showNoAcceptList: true } && npc.ContainShopNo(quest.shopNo)
            && quest.isDuringPeriodInNoAccept(now) && quest.isDuringPeriod(now) && quest.isDuringWeek(now)
            && FindActiveCampaign(quest) is not null);
        return quest is null ? "" : campaignTextLine;
    }

    /// <summary>
    /// Looks at the dungeons that the NPC offers for JoinMode.Create. A single one with a running
    /// campaign is enough for the text.
    /// </summary>
    public static string GetCampaignDungeon(NPCElement npc) =>
        GELM.Dungeon.META.GetValidJointDungeonList(npc, GELM.Dungeon.JoinMode.Create).Exists(dungeon => FindActiveCampaign(dungeon) is not null) ? campaignTextLine : "";

    /// <summary>Text above the name of the NPCs of the PvP league. It depends only on the campaign for ranked fights.</summary>
    public static string GetCampaignLeagueNPCText(NPCElement npc) =>
        FindActiveCampaign(GlobalResources.instance.leagueSettingData.Find(LeagueUtilBase.EntryRule.RankMatch)) is null ? "" : campaignTextLine;
}
