using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// What lies behind its buttons.
public sealed partial class GuildFunctionContentController
{
    static ConstData Constants => GlobalResources.instance.constData;

    IEnumerator OpenRankUpWindow()
    {
        yield return Until.Gone(GuildWindowController_RankUp.Create(Navigation, Guild));
    }

    IEnumerator OpenStyleWindow()
    {
        yield return Until.Gone(GuildWindowController_StyleList.Create(Navigation, Guild));
    }

    IEnumerator OpenBuyRoomWindow()
    {
        yield return Until.Gone(GuildRoomCreateWindowController.Create(Navigation, Guild));
    }

    // Whoever may not give yet learns since when.
    IEnumerator OpenSellWindow()
    {
        if (WhyNotGive() is { } reason)
        {
            yield return OkDialog.Create(null, "", reason);
            yield break;
        }
        var shop = ShopWindowManager.Create_GuildPoint();
        UIUtil.Visible(Window.frameWindow, false);
        yield return Until.Gone(shop);
        UIManager.MainUIVisible = false;
        UIUtil.Visible(Window.frameWindow, true);
    }

    string? WhyNotGive()
    {
        var joined = Array.Find(Guild.Members, member => member.charactor_no == PlayerController.inst.playerNo).join_date;
        if ((Clock.LocalTime.DateTime - joined).TotalDays < Constants.deliveryGpJoinAfterDays)
            return GetStringTable(GuildPointGetDetailUI21, Constants.deliveryGpJoinAfterDays);
        return Constants.deliveryGpReleaseAchieveNo is > 0 and var no && !GameSystem.inst.achieveData.CheckAchieveClear(no)
            && GlobalResources.instance.achievementData.Find(no) is { } deed
            ? $"{GetStringTable(TransportUI5)}\n\n{GetStringTable(TransportUI7)}\n{deed.categoryName}\n{deed.name}" : null;
    }

    IEnumerator StartInRoom()
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes,
            GetStringTable(GuildRoomCreateUI14), GetStringTable(GuildRoomCreateUI15, Markup.Escape(Guild.Info.name ?? "")),
            GetStringTable(GuildRoomCreateUI16), GetStringTable(GuildRoomCreateUI17));
        if (!isSure)
            yield break;
        CommonApi.GuildRoomEntry();
        CloseAll();
    }
}
