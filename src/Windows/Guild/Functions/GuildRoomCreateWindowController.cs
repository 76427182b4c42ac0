/*
 * Offers the guild its hall on a contract page without text input. StartWindow opens the page,
 * CreateContent supplies the view and OnStartContent fills it. ShowConditions compares the guild's
 * level, its points and the player's leadership with what the purchase demands; it runs once at
 * the start and again on each call from FollowPoints. The button sends the request and shuts the
 * window without waiting for the outcome.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which a guild buys its hall.</summary>
public sealed class GuildRoomCreateWindowController : GuildDataWindowController
{
    public override string frameTitle => GetStringTable(GuildNpcMenuUI12);

    public static GuildRoomCreateWindowController Create(FrameWindowNavigation? navi, GuildDataController guild) => Create<GuildRoomCreateWindowController>(navi, guild);

    protected override IEnumerator StartWindow()
    {
        ShowPage("", UiWindowNameEnum.GuildInfoExec);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => ContractConfirmContentView.Create();

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (ContractConfirmContentView)info.contentView!;
        page.message.Value = GetStringTable(GuildRoomCreateUI2);
        page.conditionsTitle.Value = GetStringTable(GuildNameChangeUI2);
        page.inputTitleText.Object.Active = false;
        page.inputField.Object.Active = false;
        page.decideButtonText.Value = GetStringTable(GuildRoomCreateUI9);
        page.decideButton.OnClick.Add(GuildRoomBuyTask);
        FollowPoints(() => ShowConditions(page));
        ShowConditions(page);
    }

    void ShowConditions(ContractConfirmContentView page)
    {
        var level = GuildUtil.GuildRankOfBuyRoom();
        var price = GuildUtil.GuildPointOfBuyRoom();
        // Meeting a limit exactly is enough, for the level and the price alike: with a price of
        // 5,000 points, 5,000 pass and 4,999 do not.
        var hasLevel = guild.Info.lv >= level;
        var hasPoints = guild.Info.deliveryPoint >= price;
        var isLeading = guild.IsLeading;
        // AddConditions appends, so without this step each refresh would put another three rows
        // below the old ones.
        page.ClearConditions();
        page.AddConditions(GetStringTable(GuildRoomCreateUI5, level, guild.Info.lv), hasLevel);
        page.AddConditions(GetStringTable(GuildRoomCreateUI6, $"{price:#,0}", $"{guild.Info.deliveryPoint:#,0}"), hasPoints);
        page.AddConditions(GetStringTable(GuildRoomCreateUI4), isLeading);
        page.decideButton.Interactable = hasLevel && hasPoints && isLeading;
    }

    // The server confirms the purchase with a notice, whose handler shows the result and closes the connecting dialog.
    void GuildRoomBuyTask()
    {
        CommonUtilBase.CreateConnectDialog();
        CommonApi.GuildRoomOpenStart();
        ShutDown();
    }
}
