/*
 * Lets the player pick a number of time-saving items for the selected plot and hands the number
 * back in param.shortningItemUseInputAmount; it does not use up the items itself. OnStartContent
 * sets the limits of the input with CountFor, and OnUpdate keeps the times before and after
 * current while the plot goes on growing. param.shortenItem and param.selectSituation must be set
 * before the window opens.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Asks how many items to use to shorten the time until the harvest, and shows the new time.</summary>
public sealed class GuildFarmFieldTimeShortenController : FrameWindowController
{
    /// <summary>
    /// Upper bound of what CountFor returns, and its answer when an item saves no minutes, where a
    /// division would make no sense.
    /// </summary>
    const int MostPieces = 1000;

    GuildFarmFacilityData param = null!;
    GuildFarmFieldTimeShortenContentView? page;

    public override string frameTitle => GetStringTable(GuildRoomUI140);

    public static GuildFarmFieldTimeShortenController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation)
    {
        var window = Create<GuildFarmFieldTimeShortenController>(navigation);
        window.param = param;
        return window;
    }

    /// <summary>Number of items needed to make a plot ripe at once, if each saves this many minutes.</summary>
    public static int CountFor(TimeSpan rest, int minutes) => minutes > 0 ? (int)Math.Clamp(Math.Ceiling(rest.TotalMinutes / minutes), 1, MostPieces) : MostPieces;

    protected override IEnumerator StartWindow()
    {
        AddCategory(1, "", GuildFarmFieldTimeShortenContentView.resourcePath);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }

    public override void OnStartContent(CategoryInfo category)
    {
        page = (GuildFarmFieldTimeShortenContentView)category.contentView!;
        var item = param.shortenItem!;
        page.descLabel.Value = GetStringTable(GuildRoomUI254, item.jpName);
        page.haveAmountTitleLabel.Value = GetStringTable(GuildRoomUI255);
        page.useAmountTitleLabel.Value = GetStringTable(GuildRoomUI256);
        page.beforeTimeTitleLabel.Value = GetStringTable(GuildRoomUI222);
        page.afterTimeTitleLabel.Value = GetStringTable(GuildRoomUI222);
        page.okButtonLabel.Value = GetStringTable(GuildRoomUI203);
        // The item may lie in several piles, so their counts are added up: piles of 5 and 2 give
        // 7.
        var held = param.PilesOf(item.itemNo).Sum(pile => pile.itemCount);
        page.haveAmountValueLabel.Value = NeedText.Mark($"{held}", held > 0);
        page.useAmountInput.minCount = 1;
        // With 95 minutes left and 30 saved per item, 95 / 30 is about 3.17 and rounds up to 4. No
        // time left still gives 1, and 40,000 minutes would need 1,334 items but are capped at
        // 1,000.
        var useful = CountFor(param.selectSituation!.rest_time, item.generalValue1);
        // With HasShop the limit ignores the number held. Without it, 4 useful and 2 held give 2,
        // and none held gives 1, so that the maximum does not fall below the minimum of 1.
        page.useAmountInput.maxCount = MorvikSetting.Instance.HasShop ? useful : Math.Min(useful, Math.Max(held, 1));
        page.useAmountInput.nowCount = page.useAmountInput.maxCount;
        page.okButton.OnClick.Add(() =>
        {
            // Stored before closing, so that the number is there once the window is gone.
            param.shortningItemUseInputAmount = page.useAmountInput.nowCount;
            OnClickBackButton();
        });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Updates can come before OnStartContent has set the page, hence the check for both the
        // page and a selected plot.
        if (!page.Exists() || param.selectSituation is not { } situation)
            return;
        if (situation.rest_time is var rest && rest <= TimeSpan.Zero)
        {
            // The plot has ripened while the window was open, so there is nothing left to shorten
            // and it closes without storing a number.
            OnClickBackButton();
            return;
        }
        page.beforeTimeValueLabel.Value = CommonApi.GetRestTimeText(rest, is_date_indication: false);
        // The cast makes the product a double, so a large saving times up to 1,000 items cannot
        // overflow an int. With 95 minutes left, 3 items of 30 minutes leave 5.
        page.afterTimeValueLabel.Value = CommonApi.GetRestTimeText(rest - TimeSpan.FromMinutes((double)param.shortenItem!.generalValue1 * page.useAmountInput.nowCount),
            is_date_indication: false);
    }
}

public sealed class GuildFarmFieldTimeShortenContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/GuildFarm/GuildFarmFieldTimeShortenContentView";

    [field: Bound] public Text descLabel { get; } = null!;
    [field: Bound] public Text haveAmountTitleLabel { get; } = null!;
    [field: Bound] public Text haveAmountValueLabel { get; } = null!;
    [field: Bound] public Text useAmountTitleLabel { get; } = null!;
    [field: Bound] public Text beforeTimeTitleLabel { get; } = null!;
    [field: Bound] public Text beforeTimeValueLabel { get; } = null!;
    [field: Bound] public Text afterTimeTitleLabel { get; } = null!;
    [field: Bound] public Text afterTimeValueLabel { get; } = null!;
    [field: Bound] public Text okButtonLabel { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public CountInput useAmountInput { get; } = null!;
}
