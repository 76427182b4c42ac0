using System.Collections;
using GELM.Preview;

/// <summary>One prize of a draw in full, and as it will look: on the own body, as a pet, or in a room.</summary>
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
        StartTask(detail.Show(item));
        previewRoot.Active = true;
        // What looks like no more than its picture needs no stage.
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
