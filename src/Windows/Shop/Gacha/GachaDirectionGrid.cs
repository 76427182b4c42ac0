using GELM.Preview;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>The prizes of a draw as a grid of cards. Clicking one shows its details.</summary>
public sealed class GachaDirectionGrid : UIPanel
{
    const double DegreesPerSecond = 5;

    [Bound] ModelViewer stageViewer = null!;
    [Bound] SceneObject fadePanel = null!;
    [Bound] SceneObject closeRoot = null!;
    [Bound] SceneObject cardRoot = null!;
    [Bound] Button continueButton = null!;
    GachaResultWindow? resultWindow;

    [field: Bound] public PaidShopFrameArea frameArea { get; } = null!;
    [field: Bound] public Button closeButton { get; } = null!;

    public GameEvent onClickClose { get; } = new();
    public GameEvent onClickContinue { get; } = new();

    bool isResultWindowOpend => resultWindow.Exists() && resultWindow.Object.Active;

    public static GachaDirectionGrid Create(string title, GachaDirection.DispData dispData, GemData gemData)
    {
        var grid = UIUtil.CreatePanelUI<GachaDirectionGrid>("GELM/GachaDirection/DirectionGridPanel", CanvasManager.Layer.SceneUI);
        grid.frameArea.SetTitle(title);
        grid.frameArea.SetBackButton(PaidShopFrameArea.ButtonType.Back);
        grid.frameArea.SetLoadingState(false);
        grid.frameArea.SetGemTitle(GetStringTable(PaidShopUI32), GetStringTable(PaidShopUI33), GetStringTable(PaidShopUI39));
        grid.frameArea.SetGemValue(gemData.freeGem, gemData.paidGem, gemData.ticket);
        grid.frameArea.SetGemEnable(dispData.gemOk, dispData.ticketOk);
        grid.continueButton.Object.Active = dispData.continueOk;
        return grid;
    }

    /// <summary>Adds the cards one after the other.</summary>
    public void SetInfo(GachaPurchaseInfo purchaseInfo)
    {
        foreach (var prize in purchaseInfo.gacha_prize)
        {
            var card = GachaDirectionCard.Create(cardRoot, prize);
            card.onClick.Add(OnCardClick);
            // Costumes are drawn on a character model, because their icons are hard to recognise. Hats and accessories keep their icons.
            if (GlobalResources.instance.itemData.Find(prize.game_id) is { isHead: false, isAccessory: false } item && CostumePictures.IsCostume(item))
                card.ShowFigure(item, this.GetOrAddComponent<CostumePictures>());
        }
        foreach (var part in (SceneObject[])[fadePanel, closeRoot, frameArea.Object])
            StartTask(UIUtil.Wakeup(part));
    }

    public override bool OnBackKey()
    {
        OnClickUnlessOpen(onClickClose);
        return true;
    }

    public override void SelectFirstObject() => closeButton.Select();

    public override void SelectCancelObject() => closeButton.Select();

    // An island turns slowly behind the cards.
    protected override void OnUpdate() => stageViewer.space.modelRoot.LocalAngles = new(0, (float)(Clock.Now * DegreesPerSecond % 360), 0);

    protected override void OnCreate()
    {
        stageViewer.PreviewStart(new PreviewStarterAssetBundle { resource_path = "stage/island" });
        fadePanel.Active = false;
        closeRoot.Active = false;
        frameArea.Object.Active = false;
        closeButton.OnClick.Add(() => OnClickUnlessOpen(onClickClose));
        frameArea.onClickClose.Add(() => OnClickUnlessOpen(onClickClose));
        continueButton.OnClick.Add(() => OnClickUnlessOpen(onClickContinue));
    }

    protected override void OnEnable() => NoticeEdge.isScreenFull = true;

    protected override void OnDisable() => NoticeEdge.isScreenFull = false;

    protected override void OnDestroy()
    {
        if (resultWindow.Exists())
            resultWindow.Object.Destroy();
    }

    // Ignores the buttons until all cards are there, and while the details of a prize are open.
    void OnClickUnlessOpen(GameEvent pressed)
    {
        if (closeRoot.Active && !isResultWindowOpend)
            pressed.Raise();
    }

    void OnCardClick(GachaDirectionCard card)
    {
        if (GlobalResources.instance.itemData.Find(card.prizeElement.game_id) is not { } item)
            return;
        resultWindow ??= GachaResultWindow.Create();
        resultWindow.SetItemInfo(item);
        StartTask(resultWindow.OpenTask());
    }
}

/// <summary>A card with a prize and its rarity.</summary>
public sealed class GachaDirectionCard : ButtonControlBase<GachaDirectionCard>
{
    const float NameFade = 0.4f, SurpriseDelay = 1, PaceOfCards = 0.07f;

    [Bound] AtlasImage itemIcon = null!;
    [Bound] RawImage figureImage = null!;
    [Bound] Text itemNameLabel = null!;
    [Bound] SceneObject itemIconRoot = null!;
    [Bound] ScaleTween appearing = null!;

    public GachaProductObtain prizeElement { get; private set; } = null!;

    public static GachaDirectionCard Create(SceneObject parent, GachaProductObtain prize)
    {
        var card = UIUtil.CreateUI<GachaDirectionCard>("GELM/GachaDirection/DirectionCard", parent);
        card.Show(prize, wait: PaceOfCards * card.Object.SiblingIndex);
        return card;
    }

    public void ShowFigure(ItemElement costume, CostumePictures pictures) => pictures.Request(costume, figureImage, itemIcon.Object);

    void Show(GachaProductObtain prize, float wait)
    {
        prizeElement = prize;
        if (GlobalResources.instance.itemData.Find(prize.game_id) is { } item)
            AtlasResources.inst.SetItemSpriteAtlas(itemIcon, item.iconPath);
        itemNameLabel.Value = prize.product_name ?? "";
        UIUtil.CreateUI(GetBacksideEffect(prize.rare), itemIconRoot).SiblingIndex = 0;
        appearing.Delay = wait;
        appearing.Reset();
        AlphaTween.Begin(itemNameLabel.Object, 0, 1, NameFade, wait + (prize.rare == prize.dispRare ? 0 : SurpriseDelay));
    }

    static string GetBacksideEffect(int rarity) => "GELM/GachaDirection/BackEffect" + rarity switch
    {
        GachaPrize.RaritySR => "SR",
        GachaPrize.RarityR => "R",
        _ => "N",
    };
}
