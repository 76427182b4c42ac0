using GuildRoomField;
using static GELM.GuildFarmFacilityData;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page of all four kinds of plots: the plots on the left, and on the right what can be done with the chosen one.</summary>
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

    /// <summary>Shows what grows in the chosen plot.</summary>
    public void ShowPlant(GuildRoomSeedItemElement? seed) =>
        plantImage.Object.Active = seed is not null && AtlasResources.inst.SetItemSpriteAtlas(plantImage, seed.iconPath);

    public void Clear()
    {
        frameBarInstanceList.ForEach(bar => bar.Object.Destroy());
        seedBarInstanceList.ForEach(bar => bar.Object.Destroy());
        frameBarInstanceList.Clear();
        seedBarInstanceList.Clear();
    }

    /// <summary>A plot. While something grows there it counts down.</summary>
    public sealed class GridBar : ButtonControlBase<GridBar>
    {
        [Bound] AtlasImage _iconCom = null!;
        [Bound] Image _plusSign = null!;
        [Bound] Text _nameCom = null!, _timeCom = null!;

        int shownSeed;

        public FrameSituation? data { get; private set; }

        /// <summary>Somebody else has planted or harvested there meanwhile.</summary>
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

    /// <summary>Something that can be planted, how many of it the player has, and how long it takes.</summary>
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
                // What is left of a time is rounded up.
                var time = value?.element?.GetHarvestTime() ?? TimeSpan.Zero;
                _timeText.Value = time > TimeSpan.Zero ? CommonApi.GetRestTimeText(time - TimeSpan.FromSeconds(1), is_date_indication: false) : "";
                AtlasResources.inst.SetItemSpriteAtlas(_iconImage, value?.element?.iconPath ?? "");
            }
        }
    }
}
