using GELM.Preview;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// The page of prize draws that are paid with items: tabs on the left, the prizes of the chosen draw, and the buttons to draw.
/// </summary>
public sealed class BoxGameGachaContentView : FrameContentViewAbstract
{
    public const string path = "GELM/BoxGameGacha/BoxGameGachaContentView";

    const int MostCells = 15;

    [Bound] Text lineupText = null!, costItemText = null!;
    [Bound] Text gachaSingleItemText = null!, gachaMultiItemText = null!;
    [Bound] Text gachaSingleButtonText = null!, gachaMultiButtonText = null!;
    [Bound] ItemIcon costItemIcon = null!;
    [Bound] GachaPreviewMode preview = null!;
    [Bound] ScrollView lineupScrollRect = null!;
    [Bound] SceneObject gachaMultiRootObj = null!;
    [Bound] SmartScrollController itemListScrollController = null!;

    readonly Dictionary<int, TextToggleBar> lineupToggleBarDic = [];

    [field: Bound] public Button gachaSingleButton { get; } = null!;
    [field: Bound] public Button gachaMultiButton { get; } = null!;
    [field: Bound] public Button nextLineupButton { get; } = null!;
    [field: Bound] public Text nextLineupButtonText { get; } = null!;

    public override Selectable firstControl => gachaSingleButton;

    public GameEvent<SceneObject, int> onLoadPrize => itemListScrollController.onLoadCellEvent;

    public void AddTab(int no, string name, Action onChosen)
    {
        var tab = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, lineupScrollRect.Content!.Object);
        tab.text.Value = name;
        tab.toggle.MakeChoice(lineupScrollRect, onChosen, gachaSingleButton);
        lineupToggleBarDic[no] = tab;
    }

    /// <summary>Selects a tab without raising its event.</summary>
    public void ChooseTab(int no)
    {
        foreach (var (other, tab) in lineupToggleBarDic)
            tab.toggle.SetSilently(other == no);
    }

    public void NameTab(int no, string name) => lineupToggleBarDic[no].text.Value = name;

    /// <summary>Shows the list with this number of prizes, and a preview of the best one.</summary>
    public void ShowPrizes(int count, int best)
    {
        itemListScrollController.Show(count, MostCells);
        preview.ShowItem(GlobalResources.instance.itemData.Find(best));
    }

    /// <summary>
    /// Shows the prices for a single draw and for a set of draws, and how many of the items that pay for them the player has.
    /// </summary>
    /// <param name="cost">Item that pays for draws.</param>
    /// <param name="held">Number that the player has.</param>
    /// <param name="price">Price of a single draw.</param>
    /// <param name="times">Number of draws behind the second button, which is hidden below 2.</param>
    /// <param name="priceOfAll">Price of these draws.</param>
    public void SetTexts(ItemElement cost, int held, int price, int times, int priceOfAll)
    {
        costItemIcon.SetItemInfo(cost);
        costItemText.Value = Amount(held);
        gachaSingleItemText.Value = Amount(price);
        gachaMultiItemText.Value = Amount(priceOfAll);
        gachaSingleButtonText.Value = GetStringTable(BoxGameGachaUI7, 1);
        gachaMultiButtonText.Value = GetStringTable(BoxGameGachaUI7, times);
        gachaMultiRootObj.Active = times > 1;

        string Amount(int count) => cost.jpName.KeyCountText(count) + GetStringTable(BoxGameGachaUI8);
    }

    protected override void OnCreate()
    {
        lineupText.Value = GetStringTable(BoxGameGachaUI1);
        nextLineupButton.Object.Active = false;
    }
}

/// <summary>A row with a possible prize.</summary>
public sealed class BoxGameGachaItemBar : Component
{
    [Bound] ItemIcon itemIcon = null!;
    [Bound] Text itemNameText = null!, flagText = null!, itemCountText = null!, boxCountText = null!;
    [Bound] SceneObject flagRoot = null!;

    [field: Bound] public Button button { get; } = null!;

    public void Show(ItemElement item, string count, string left, string flag)
    {
        itemIcon.SetItemInfo(item);
        itemNameText.Value = item.jpName;
        itemCountText.Value = count;
        boxCountText.Value = left;
        flagText.Value = flag;
        flagRoot.Active = flag.Length > 0;
    }
}
