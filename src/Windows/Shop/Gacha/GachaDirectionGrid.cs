using SystemExtension.GameNumber;
using GELM;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>The prizes of a draw side by side.</summary>
public sealed class GachaDirectionGrid : UIPanel
{
    [Bound] SceneObject cardRoot = null!;
    [Bound] GachaDirectionCard cardTemplate = null!;
    [Bound] Text gemText = null!;
    [Bound] Button oneMoreButton = null!;
    [Bound] Button closeButton = null!;

    public GameEvent onClickOneMore => oneMoreButton.OnClick;
    public GameEvent onClickClose => closeButton.OnClick;

    public static GachaDirectionGrid Create(GachaPurchaseInfo info, GachaDirection.DispData dispData)
    {
        var grid = UIUtil.CreatePanelUI<GachaDirectionGrid>("GELM/GachaDirection/DirectionGridPanel", CanvasManager.Layer.SceneUI);
        grid.Show(info.gacha_prize, dispData.continueOk);
        return grid;
    }

    public void Show(List<GachaProductObtain> prizes, bool isRepeatable)
    {
        foreach (var prize in prizes)
            cardTemplate.AddCopy(cardRoot).SetInfo(prize);
        oneMoreButton.Object.Active = isRepeatable;
    }

    public void SetGem(GemData gems) => gemText.Value = GetStringTable(GachaSelectWindowUI40, gems.gem.DigitText(), gems.paidGem.DigitText(), gems.freeGem.DigitText());

    public override bool OnBackKey()
    {
        closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => closeButton.Select();
}

public sealed class GachaDirectionCard : Component
{
    [Bound] AtlasImage itemImage = null!;
    [Bound] Text nameText = null!;
    [Bound] SceneObject rareMark = null!;

    public void SetInfo(GachaProductObtain prize)
    {
        if (GlobalResources.instance.itemData.Find(prize.game_id) is { } item)
            AtlasResources.inst.SetItemSpriteAtlas(itemImage, item.iconPath);
        nameText.Value = prize.product_name ?? "";
        rareMark.Active = prize.rare > GachaPrize.RarityN;
    }
}
