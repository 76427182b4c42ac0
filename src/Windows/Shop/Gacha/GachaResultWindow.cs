using System.Collections;
using GELM.Preview;

/// <summary>Details of a prize, with a preview on the player's character, as a pet, or in a room.</summary>
public sealed class GachaResultWindow : UIPanel
{
    [Bound] GachaDetailMode detail = null!;
    [Bound] GachaPreviewMode preview = null!;
    [Bound] SceneObject previewRoot = null!;
    [Bound] Button closingBackGround = null!;
    [Bound] Button closeButton = null!;
    [Bound] Button resetButton = null!;
    ItemElement? selectItemElement;

    public static GachaResultWindow Create() => UIUtil.CreatePanelUI<GachaResultWindow>("GELM/GachaResultWindow/GachaResultWindow", CanvasManager.Layer.SceneUI);

    public void SetItemInfo(ItemElement element) => selectItemElement = element;

    public IEnumerator OpenTask()
    {
        var item = selectItemElement!;
        Object.Active = true;
        StartTask(detail.Show(item, isWon: true));
        previewRoot.Active = true;
        // Items without a model have no preview, so its area is hidden.
        previewRoot.Active = preview.ShowItem(item);
        yield return UIUtil.Wakeup(Object);
    }

    public override bool OnBackKey()
    {
        OnCloseButton();
        return true;
    }

    public override void SelectFirstObject() => closeButton.Select();

    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate()
    {
        closeButton.OnClick.Add(OnCloseButton);
        closingBackGround.OnClick.Add(OnCloseButton);
        resetButton.OnClick.Add(preview.previewPanel.onClickReset.Raise);
    }

    void OnCloseButton()
    {
        preview.StopAllViewer();
        StartTask(UIUtil.Sleep(Object));
    }
}
