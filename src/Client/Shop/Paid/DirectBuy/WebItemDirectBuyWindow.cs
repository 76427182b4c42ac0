using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists missing items, their prices and the player's coins. The code that opened the window makes the purchase.</summary>
public sealed class WebItemDirectBuyWindow : UIPanel
{
    const float MostBarsInView = 3.5f;

    [Bound] Text freeGemTitleLabel = null!;
    [Bound] Text freeGemValueLabel = null!;
    [Bound] Text paidGemTitleLabel = null!;
    [Bound] Text paidGemValueLabel = null!;
    [Bound] Text totalPriceLabel = null!;
    [Bound] Text totalPriceText = null!;
    [Bound] Button gemAddButton = null!;
    [Bound] Button okButton = null!;
    [Bound] Text okButtonLabel = null!;
    [Bound] Button closeButton = null!;
    [Bound] Text closeButtonLabel = null!;
    [Bound] LayoutElement scrollAreaLayout = null!;
    [Bound] WebItemDirectBuyBar barTemplate = null!;

    public GameEvent onClickOk => okButton.OnClick;
    public GameEvent onClickClose => closeButton.OnClick;
    public GameEvent onClickAddGem => gemAddButton.OnClick;

    public static WebItemDirectBuyWindow Create() =>
        UIUtil.CreatePanelUI<WebItemDirectBuyWindow>("GELM/WebItemDirectBuy/WebItemDirectBuyWindow", CanvasManager.Layer.Dialog);

    public void SetInfos(Dictionary<ProductData, int> gameItemInfos, GemData gemData)
    {
        foreach (var (product, count) in gameItemInfos)
            barTemplate.AddCopy().UpdateContent(product, count, gemData.freeGem);
        scrollAreaLayout.PreferredHeight = barTemplate.minHeight * Math.Min(gameItemInfos.Count, MostBarsInView);
        totalPriceText.Value = GetStringTable(GachaSelectWindowUI18, gameItemInfos.Sum(info => info.Key.price * info.Value));
    }

    public void SetGemInfo(GemData gemData)
    {
        freeGemValueLabel.Value = gemData.freeGem.FreeGemCountText();
        paidGemValueLabel.Value = gemData.paidGem.PaidGemCountText();
    }

    public override bool OnBackKey()
    {
        closeButton.OnClick.Raise();
        return true;
    }

    // The window opens when an item is missing. Players who press the confirm button twice to use the item must not buy it.
    public override void SelectFirstObject() => closeButton.Select();

    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate()
    {
        totalPriceLabel.Value = GetStringTable(ACShopItemBuyUI4);
        okButtonLabel.Value = GetStringTable(ACShopItemBuyUI1);
        closeButtonLabel.Value = GetStringTable(BackUI1);
        freeGemTitleLabel.Value = GetStringTable(PaidShopUI32);
        paidGemTitleLabel.Value = GetStringTable(PaidShopUI33);
    }
}
