/*
 * Lists the seeds of which the player holds none, shows price and growing time of the chosen one,
 * and reports the choice through the shared param object. OnStartContent fills the page, adds the
 * bars and passes one of them to OnClickSeedBar, which also handles clicks on a bar and writes
 * param.selectSeed. The OK button closes the window and keeps that value, while OnClickBackButton
 * sets it to null first, so whoever holds the same param can tell a confirmed choice from a
 * cancel. The bait window for fishing reuses all this and replaces the title and the time text.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static GELM.GuildFarmFacilityData;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which players choose a seed that they have to buy.</summary>
public class GuildFarmFieldSeedBuyController : FrameWindowController
{
    GuildFarmFieldSeedBuyContentView page = null!;

    protected GuildFarmFacilityData param { get; private set; } = null!;

    public override string frameTitle => GetStringTable(GuildRoomUI196);

    public static GuildFarmFieldSeedBuyController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) =>
        Create<GuildFarmFieldSeedBuyController>(param, navigation);

    protected static T Create<T>(GuildFarmFacilityData param, FrameWindowNavigation? navigation) where T : GuildFarmFieldSeedBuyController, new()
    {
        // param is still null while the inherited Create runs and is set right after it, so code
        // that runs during creation must not read it.
        var window = Create<T>(navigation);
        window.param = param;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(1, "", GuildFarmFieldSeedBuyContentView.resourcePath);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }

    public override void OnStartContent(CategoryInfo category)
    {
        page = (GuildFarmFieldSeedBuyContentView)category.contentView!;
        page.needMoneyTitleLabel.Value = GetStringTable(GuildRoomUI161);
        page.haveMoneyTitleLabel.Value = GetStringTable(GuildRoomUI162);
        page.requireTimeTitleLabel.Value = GetStringTable(GuildRoomUI198);
        page.okButtonLabel.Value = GetStringTable(GuildRoomUI199);
        page.noneItemLabel.Value = GetStringTable(ItemSelectUI3);
        page.haveMoneyValueLabel.Value = param.money.MoneyText().MoneyPrefixed();
        // Seeds with an amount of 1 or more are already held and get no bar. With amounts 0, 3 and
        // 6, just the first seed is listed.
        foreach (var seed in param.seedInfos.Where(seed => seed.amount < 1))
        {
            var bar = page.AddBar(seed);
            bar.onClick.Add(OnClickSeedBar);
            bar.GetOrAddComponent<PressedByFocus>().next = page.okButton;
        }
        page.noneItemLabel.Object.Active = param.seedInfos.Length == 0;
        // Calls the base version to get past this class's override, which would clear
        // param.selectSeed and turn the confirmed choice into a cancel.
        page.okButton.OnClick.Add(() => base.OnClickBackButton());
        // Runs after the loop because it searches the finished bars. An earlier choice is selected
        // again if it has a bar, otherwise the first bar is taken. With no bars, null is passed,
        // which leaves selectSeed null and OK disabled.
        OnClickSeedBar(page.barInstanceList.Find(bar => bar.data == param.selectSeed) ?? page.barInstanceList.FirstOrDefault());
    }

    public override void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        // Must come before closing: OnClickSeedBar has already stored a seed here, even one the
        // player cannot afford, and this reset is what marks the exit as a cancel.
        param.selectSeed = null;
        base.OnClickBackButton();
    }

    void OnClickSeedBar(GuildFarmFieldSeedBuyContentView.SeedBar? chosen)
    {
        foreach (var bar in page.barInstanceList)
            SelectBar.Select(bar, bar == chosen);
        param.selectSeed = chosen?.data;
        // A price equal to the money held is enough. No bar, or a bar without an element, fails
        // the pattern and disables OK.
        page.okButton.Interactable = chosen?.data?.element is { } seed && seed.cost <= param.money;
        if (chosen?.data?.element is { } record)
            SetDetail(record);
    }

    void SetDetail(GuildRoomSeedItemElement seed)
    {
        page.detailNameLabel.Value = seed.name;
        page.detailDescLabel.Value = seed.description;
        page.needMoneyValueLabel.Value = NeedText.Mark(((long)seed.cost).MoneyText().MoneyPrefixed(), seed.cost <= param.money);
        // GetTime is virtual, so the bait window puts a range here instead of one time. The casts
        // to int drop part minutes: 90 seconds are shown as 1.
        page.requireTimeValueLabel.Value = GetTime(seed);
    }

    /// <summary>Text with the time until the harvest.</summary>
    protected virtual string GetTime(GuildRoomSeedItemElement seed) => GetStringTable(GuildRoomUI204, (int)seed.harvest_time.TotalMinutes);
}

/// <summary>The window in which players choose a bait that they have to buy. It takes a random time until a fish bites.</summary>
public sealed class GuildFarmFishingSeedBuyController : GuildFarmFieldSeedBuyController
{
    public override string frameTitle => GetStringTable(GuildRoomUI231);

    public static new GuildFarmFishingSeedBuyController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) =>
        Create<GuildFarmFishingSeedBuyController>(param, navigation);

    protected override string GetTime(GuildRoomSeedItemElement seed)
    {
        // The time for a bait is not stored as one value but looked up by its lottery id, which
        // gives a shortest and a longest time.
        GlobalResources.instance.guildRoomSeedLotteryData.GetFishTime(seed.lottery_id_field_fish, out var min, out var max);
        return GetStringTable(GuildRoomUI239, (int)min.TotalMinutes, (int)max.TotalMinutes);
    }
}

public sealed class GuildFarmFieldSeedBuyContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/GuildFarm/GuildFarmFieldSeedBuyContentView";

    [Bound] SeedBar _seedBarTemplate = null!;

    [field: Bound] public Text detailNameLabel { get; } = null!;
    [field: Bound] public Text detailDescLabel { get; } = null!;
    [field: Bound] public Text okButtonLabel { get; } = null!;
    [field: Bound] public Text noneItemLabel { get; } = null!;
    [field: Bound] public Text needMoneyTitleLabel { get; } = null!;
    [field: Bound] public Text needMoneyValueLabel { get; } = null!;
    [field: Bound] public Text haveMoneyTitleLabel { get; } = null!;
    [field: Bound] public Text haveMoneyValueLabel { get; } = null!;
    [field: Bound] public Text requireTimeTitleLabel { get; } = null!;
    [field: Bound] public Text requireTimeValueLabel { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;

    public List<SeedBar> barInstanceList { get; } = [];

    public SeedBar AddBar(SeedInfo seed)
    {
        var bar = _seedBarTemplate.AddCopy();
        bar.data = seed;
        barInstanceList.Add(bar);
        return bar;
    }

    public sealed class SeedBar : ButtonControlBase<SeedBar>
    {
        [Bound] AtlasImage _iconImage = null!;
        [Bound] Text _nameText = null!;

        public SeedInfo? data
        {
            get;
            // Setting the data also redraws name and icon, so they cannot drift apart from the
            // stored seed. Null, or a seed without an element, gives an empty name and an empty
            // icon path.
            set
            {
                field = value;
                _nameText.Value = value?.element?.name ?? "";
                AtlasResources.inst.SetItemSpriteAtlas(_iconImage, value?.element?.iconPath ?? "");
            }
        }
    }
}
