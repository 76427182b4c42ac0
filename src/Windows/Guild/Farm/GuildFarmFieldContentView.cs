using GuildRoomField;
using static GELM.GuildFarmFacilityData;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for all four kinds of plots, with the plots on the left and the actions for the chosen one on the right.</summary>
public sealed class GuildFarmFieldContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/GuildFarm/GuildFarmFieldContentView";

    [Bound] GridBar _gridBarTemplate = null!;
    [Bound] SeedBar _seedBarTemplate = null!;
    [Bound] AtlasImage plantImage = null!;

    [field: Bound] public Text noneItemLabel { get; } = null!;
    [field: Bound] public Text cautionLabel { get; } = null!;
    [field: Bound] public Text seedSelectButtonLabel { get; } = null!;
    [field: Bound] public Text harvestButtonLabel { get; } = null!;
    [field: Bound] public Text shortenButtonLabel { get; } = null!;
    [field: Bound] public Text noneSelectLabel { get; } = null!;
    [field: Bound] public Text remainTimeTitleLabel { get; } = null!;
    [field: Bound] public Text remainTimeValueLabel { get; } = null!;
    [field: Bound] public Text harvestProgressLabel { get; } = null!;
    [field: Bound] public Button seedSelectButton { get; } = null!;
    [field: Bound] public Button harvestButton { get; } = null!;
    [field: Bound] public Button shortenButton { get; } = null!;
    [field: Bound] public SceneObject beforePlant { get; } = null!;
    [field: Bound] public SceneObject afterPlant { get; } = null!;
    [field: Bound] public SceneObject remainTimeRoot { get; } = null!;

    public List<GridBar> frameBarInstanceList { get; } = [];
    public List<SeedBar> seedBarInstanceList { get; } = [];

    public GridBar AddFrameBar(FrameSituation situation, string name)
    {
        var bar = _gridBarTemplate.AddCopy();
        bar.Show(situation, name);
        frameBarInstanceList.Add(bar);
        return bar;
    }

    public SeedBar AddSeedBar(SeedInfo seed)
    {
        var bar = _seedBarTemplate.AddCopy();
        bar.data = seed;
        seedBarInstanceList.Add(bar);
        return bar;
    }

    /// <summary>Shows the plant that grows in the chosen plot.</summary>
    public void ShowPlant(GuildRoomSeedItemElement? seed) =>
        plantImage.Object.Active = seed is not null && AtlasResources.inst.SetItemSpriteAtlas(plantImage, seed.iconPath);

    public void Clear()
    {
        frameBarInstanceList.ForEach(bar => bar.Object.Destroy());
        seedBarInstanceList.ForEach(bar => bar.Object.Destroy());
        frameBarInstanceList.Clear();
        seedBarInstanceList.Clear();
    }

    /// <summary>A row with a plot, which counts down to the harvest.</summary>
    public sealed class GridBar : ButtonControlBase<GridBar>
    {
        [Bound] AtlasImage _iconCom = null!;
        [Bound] Image _plusSign = null!;
        [Bound] Text _nameCom = null!, _timeCom = null!;

        int shownSeed;

        public FrameSituation? data { get; private set; }

        /// <summary>Whether another member has planted or harvested in this plot since the row was filled.</summary>
        public bool isOutdated => data?.seed_id != shownSeed;

        internal void Show(FrameSituation situation, string name)
        {
            data = situation;
            shownSeed = situation.seed_id;
            _nameCom.Value = name;
            _iconCom.Object.Active = GlobalResources.instance.guildRoomSeedItemData.Find(situation.seed_id) is { } seed
                && AtlasResources.inst.SetItemSpriteAtlas(_iconCom, seed.iconPath);
            _plusSign.Object.Active = situation.is_empty;
            ShowTime();
        }

        protected override void OnUpdate() => ShowTime();

        void ShowTime()
        {
            if (data is not { } situation)
                return;
            _timeCom.Value = situation.is_empty ? ""
                : situation.rest_time > TimeSpan.Zero ? CommonApi.GetRestTimeText(situation.rest_time, is_date_indication: false)
                : GetStringTable(GuildRoomUI136);
        }
    }

    /// <summary>A row with a seed, the number that the player has, and the time until its harvest.</summary>
    public sealed class SeedBar : ButtonControlBase<SeedBar>
    {
        [Bound] AtlasImage _iconImage = null!;
        [Bound] Text _nameText = null!, _timeText = null!;

        public SeedInfo? data
        {
            get;
            set
            {
                field = value;
                _nameText.Value = GetStringTable(GuildRoomUI138, value?.element?.name ?? "", value?.amount ?? 0);
                // GetRestTimeText always rounds up, so a second is taken off to keep whole hours and minutes.
                var time = value?.element?.GetHarvestTime() ?? TimeSpan.Zero;
                _timeText.Value = time > TimeSpan.Zero ? CommonApi.GetRestTimeText(time - TimeSpan.FromSeconds(1), is_date_indication: false) : "";
                AtlasResources.inst.SetItemSpriteAtlas(_iconImage, value?.element?.iconPath ?? "");
            }
        }
    }
}
