using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the progress while resources are downloaded in advance.</summary>
public sealed class ResourceDownloadWindow : UIPanel
{
    [Bound] Text descriptionLabel = null!;
    [Bound] ProgressBar mainProgress = null!;
    [Bound] Button closeButton = null!;

    public static ResourceDownloadWindow Create(Action onClose)
    {
        var window = UIUtil.CreatePanelUI<ResourceDownloadWindow>("GELM/ResourceDownload/ResourceDownloadWindow", CanvasManager.Layer.SceneUI);
        window.closeButton.OnClick.Add(onClose);
        return window;
    }

    public void UpdateProgress(float part) => mainProgress.SetProgressValue(part);

    public void UpdateState(ResourceDownload.State state)
    {
        UpdateProgress(state == ResourceDownload.State.Success ? 1 : 0);
        descriptionLabel.Value = StringTable.GetStringTable(state == ResourceDownload.State.PathCheck ? DataDownloadUI10 : DataDownloadUI3);
    }

    public override bool OnBackKey()
    {
        closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => closeButton.Select();

    public override void SelectCancelObject() => closeButton.Select();
}
