/*
 * Turns server notifications about tournament duels into news on the screen. The handlers are
 * registered when the module loads; those that announce a time go through Tell, which looks up the
 * tournament and its NPC and fills in the text.
 */
using System.Runtime.CompilerServices;
using Morvik;

/// <summary>Tells players when their next tournament battle takes place, and which NPC takes them there.</summary>
static class TournamentNews
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddNotification("notify_cup_friendly", _ => NetManager.ShowNews(StringTable.CupFriendly));
        NetManager.AddNotification("notify_cup_next", args => Tell(StringTable.CupNext, args, time => DateUtil.MomentText(time)));
        NetManager.AddNotification("notify_cup_awaits", args => Tell(StringTable.CupAwaits, args, DateUtil.HourText, Markup.Escape(args.Text(2))));
        // Skips Tell, so the news appears even if the tournament is not found; its name is then
        // blank.
        NetManager.AddNotification("notify_cup_unopposed", args => NetManager.ShowNews(
            string.Format(StringTable.CupUnopposed, GlobalResources.instance.officialPvData.Find(args.Int(0))?.tournament_name, Markup.Escape(args.Text(1)))));
    }

    static void Tell(string text, string[] args, Func<DateTime, string> write, string opponent = "")
    {
        var tables = GlobalResources.instance;
        // Without a tournament permitted for this locale, or an NPC with its shop ID, no news is
        // shown.
        if (tables.officialPvData.Find(args.Int(0)) is not { } cup
            || tables.npcData.Find(npc => npc.npcType == NPCType.OfficialPv && npc.ContainShopNo(cup.shopNo)) is not { } herald)
            return;
        var time = CommonUtilBase.GetUtcTimeOnLocale(CommonUtilBase.UnixTimeStampToUnivarsalDateTime(args.Long(1)));
        // Placeholders 0 to 4 follow this order; CupNext gets an empty opponent as {4}.
        NetManager.ShowNews(string.Format(text, cup.tournament_name, write(time), herald.name, tables.fieldData.Find(herald.fieldNo)?.field_jname, opponent));
    }
}
