using System.Collections;
using PaidShop;
using static StringTable;
using static StringTable.TableData;

/// <summary>Takes players to an event: to an NPC or to a draw of the shop. If an event has both, the NPC comes first.</summary>
static class PickupEventWays
{
    /// <summary>Label of the button that leads to the event; null if it leads nowhere, or to an NPC who is not there yet.</summary>
    public static string? NameOf(PickupEventElement row) => row switch
    {
        { npcNo: >= 1 } => IsThere(row.npcNo) ? GetStringTable(PickupEventUI1) : null,
        { gachaId: >= 1 } => GetStringTable(PickupEventUI10),
        _ => null,
    };

    static bool IsThere(int npcNo) => GlobalResources.instance.npcData.Find(npcNo)?.CheckDispTime(SceneManager.serverTimeManager.EmulationTime) ?? true;

    /// <summary>
    /// Asks whether the player wants to go to the event, and goes. The callback receives true if the player is on the way.
    /// </summary>
    public static void Ask(PickupEventElement row, Action<bool> onAnswer, DialogBase.BackgroundType background = DialogBase.BackgroundType.None)
    {
        var (title, text) = row.npcNo >= 1 ? (PickupEventUI5, PickupEventUI3) : (PickupEventUI8, PickupEventUI9);
        YesNoDialog.Create(isYes => onAnswer(isYes && Go(row)), GetStringTable(title), GetStringTable(text), background);
    }

    /// <summary>Shows the web page of an event, with a button that leads to the event.</summary>
    /// <param name="row">Event to show.</param>
    /// <param name="owner">List from which the event was chosen. The button does nothing once that list is closed.</param>
    /// <param name="onEnd">Called after the page has closed, with whether the player has gone to the event.</param>
    public static IEnumerator ShowPage(PickupEventElement row, Component owner, Action<bool> onEnd)
    {
        var isGone = false;
        var reading = CommonUtil.LoginWebShop(row.detailsWebURL);
        yield return new Until(() => PaidShopWebViewWindow.currentInstance.Exists() || reading is null or { IsDone: true });
        if (PaidShopWebViewWindow.currentInstance is { } page && page.Exists())
        {
            if (NameOf(row) is { } name)
                page.AddCustomButton(name, Leave, PaidShopWebViewWindow.ButtonArea.Center, withClose: false);
            yield return Until.Gone(page);
        }
        onEnd(isGone);

        void Leave()
        {
            page.SetVisibilityOnWebView(false);
            Ask(row, isLeaving =>
            {
                if (!page.Exists())
                    return;
                if (isLeaving && owner.Exists())
                {
                    isGone = true;
                    page.CloseWebView();
                }
                else
                    page.SetVisibilityOnWebView(true);
            });
        }
    }

    static bool Go(PickupEventElement row)
    {
        if (row.npcNo < 1)
        {
            var gacha = SceneManager.noticeSaleExec.FindGacha(row.gachaId);
            ShopNews.openShop(gacha is null or { pickup_flg: true } ? PaidShopCategory.Pickup : PaidShopUtil.GetGachaCategory(gacha), row.gachaId);
            return true;
        }
        if (GlobalResources.instance.npcData.Find(row.npcNo) is not { } npc || GlobalResources.instance.fieldData.Find(npc.fieldNo) is null)
            return false;
        CommonApi.SendClientLog($"Jump_event_npc,{row.eventNo}");
        CommonUtil.VisitNpc(npc);
        // Shows the main screen again. It usually returns by itself when the player arrives on another map, but not if the map stays the
        // same.
        UIManager.MainUIVisible = true;
        return true;
    }
}
