using System.Collections;
using GELM.Preview;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>Lists what a draw of the shop may bring. The chosen prize is told of, or shown as it will look.</summary>
public sealed class ShopLineupWindow : UIPanel
{
    enum DISP_MODE { DETAIL, PREVIEW, SOUND }

    [Bound] Text titleText = null!, switchButtonText = null!, boxButtonText = null!;
    [Bound] ScrollView itemList = null!;
    [Bound] ShopLineupItemBar protoItemBar = null!;
    [Bound] GachaDetailMode detail = null!;
    [Bound] GachaPreviewMode preview = null!;
    [Bound] SceneObject previewRoot = null!;
    [Bound] Button closeButton = null!, killButton = null!;
    [Bound] Button iconButton = null!, boxButton = null!, resetButton = null!;
    Action killAction = null!;
    GachaDetailInfo? gachaDetailInfo;
    ShopLineupItemBar? selectBar;
    DISP_MODE dispMode;
    TaskHandle? detailTask;
    VoiceSample voice = null!;

    /// <param name="killAction">Closes the whole shop.</param>
    public static ShopLineupWindow Create(Action killAction)
    {
        var window = UIUtil.CreatePanelUI<ShopLineupWindow>("GELM/ShopLineupWindow/ShopLineupWindow", CanvasManager.Layer.SceneUI);
        window.killAction = killAction;
        return window;
    }

    /// <summary>Shows a draw. Of the same one as before, the same prize is still chosen.</summary>
    public IEnumerator OpenTask(GachaDetailInfo info)
    {
        Object.Active = true;
        if (info != gachaDetailInfo || info.box_flg)
            ShowPrizes(info);
        else
            DispUpdate();
        yield return UIUtil.Wakeup(Object);
    }

    public override bool OnBackKey()
    {
        OnCloseButton();
        return true;
    }

    public override void SelectFirstObject() => (selectBar?.button ?? closeButton).Select();

    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate()
    {
        boxButtonText.Value = GetStringTable(ItemDetailUI82);
        closeButton.OnClick.Add(OnCloseButton);
        killButton.OnClick.Add(() => killAction());
        resetButton.OnClick.Add(preview.previewPanel.onClickReset.Raise);
        boxButton.OnClick.Add(() => StartTask(ShowBoxContent(selectBar!.ItemElement)));
        voice = Object.GetOrAdd<VoiceSample>();
        iconButton.OnClick.Add(() =>
        {
            if (dispMode == DISP_MODE.SOUND)
            {
                voice.Play(selectBar!.ItemElement, iconButton);
                return;
            }
            dispMode = dispMode == DISP_MODE.DETAIL ? DISP_MODE.PREVIEW : DISP_MODE.DETAIL;
            DispUpdate();
        });
    }

    void ShowPrizes(GachaDetailInfo info)
    {
        gachaDetailInfo = info;
        selectBar = null;
        dispMode = DISP_MODE.DETAIL;
        titleText.Value = $"{info.name.Replace('\n', ' ')}: {GetStringTable(PaidShopUI12)}";
        itemList.Content!.Object.ClearCopies();
        // A box names each of its pieces; here they stand together.
        foreach (var pieces in (info.gacha_prize ?? []).GroupBy(prize => prize.product_id))
        {
            if (GlobalResources.instance.itemData.Find(pieces.First().game_id) is not { } item)
                continue;
            var row = protoItemBar.AddCopy();
            row.Show(item, pieces.First().product_name ?? item.jpName, pieces.Sum(piece => Math.Max(piece.stack, 0)), info.box_flg ? pieces.Count() : 0);
            row.button.OnClick.Add(() => OnItemBar(row));
            if (selectBar is null)
                OnItemBar(row);
        }
        itemList.VerticalNormalizedPosition = 1;
    }

    void OnItemBar(ShopLineupItemBar row)
    {
        if (selectBar == row)
            return;
        if (selectBar.Exists())
            SelectBar.Select(selectBar.Object, false);
        selectBar = row;
        SelectBar.Select(row.Object, true);
        var item = row.ItemElement;
        var hasLook = item.isPrev || item.isFurniture;
        dispMode = item.isVoice ? DISP_MODE.SOUND : item.isDefaultPreview || item.isFurniture ? DISP_MODE.PREVIEW : hasLook ? dispMode : DISP_MODE.DETAIL;
        RestartTask(ref detailTask, detail.Show(item));
        iconButton.Object.Active = hasLook || item.isVoice;
        boxButton.Object.Active = ItemPreviewListController.IsBox(item);
        DispUpdate();
    }

    void DispUpdate()
    {
        // A stage that sleeps waits for nobody to be dressed.
        previewRoot.Active = dispMode == DISP_MODE.PREVIEW;
        var isPreview = previewRoot.Active && preview.ShowItem(selectBar?.ItemElement);
        if (!isPreview)
            preview.StopAllViewer();
        previewRoot.Active = isPreview;
        detail.Object.Active = !isPreview;
        switchButtonText.Value = GetStringTable(dispMode == DISP_MODE.SOUND ? ACShopMainUI52 : isPreview ? GuildRoomUI35 : GuildRoomUI36);
    }

    static IEnumerator ShowBoxContent(ItemElement box)
    {
        yield return ItemPreviewListController.BoxContentListTask(box, null, () => UIManager.MainUIVisible = false);
    }

    void OnCloseButton()
    {
        preview.StopAllViewer();
        voice.Stop();
        StartTask(UIUtil.Sleep(Object));
    }
}

/// <summary>A prize, and how many of it are left where that matters.</summary>
public sealed class ShopLineupItemBar : Component
{
    [Bound] ItemIcon itemIcon = null!;
    [Bound] Text itemNameText = null!, numberText = null!;

    [field: Bound] public Button button { get; } = null!;

    public ItemElement ItemElement { get; private set; } = null!;

    /// <param name="item">What it is.</param>
    /// <param name="name">What it is called here.</param>
    /// <param name="left">How many there are.</param>
    /// <param name="total">How many there were; 0 for a draw that never runs out.</param>
    public void Show(ItemElement item, string name, int left, int total)
    {
        ItemElement = item;
        itemIcon.SetItemInfo(item);
        itemNameText.Value = name;
        numberText.Value = total > 0 ? $"{left}/{total}" : "";
        if (total == 0 || left > 0)
            return;
        itemIcon.SetDarkColor();
        itemNameText.Color = UIUtil.DefaultUnavailableColor;
        numberText.Color = UIUtil.DefaultUnavailableColor;
    }
}
