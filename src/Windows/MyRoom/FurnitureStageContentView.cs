using GELM.Preview;
using static StringTable.TableData;

/// <summary>Base class of pages that show a piece of furniture as a preview or as a description.</summary>
public abstract class FurnitureStageContentView : FrameContentViewAbstract
{
    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descSwitchButtonText = null!;
    [Bound] SceneObject _previewRootObj = null!;
    [Bound] ModelViewer _modelViewer = null!;
    [Bound] SceneObject _descriptionRootObj = null!;
    [Bound] Text _descriptionText = null!;

    int shown;

    /// <summary>Whether the preview is shown instead of the description. The button's text names the state that it switches to.</summary>
    public bool previewEnable
    {
        get => _previewRootObj.Active;
        set
        {
            _previewRootObj.Active = value;
            _descriptionRootObj.Active = !value;
            _descSwitchButtonText.Value = StringTable.GetStringTable(value ? GuildRoomUI35 : GuildRoomUI36);
        }
    }

    /// <summary>Previews a piece of furniture. Coverings are shown in the smallest room that they fit.</summary>
    public void ShowFurniture(int furnitureNo)
    {
        if (shown == furnitureNo)
            return;
        shown = furnitureNo;
        var info = new MyRoomFurnitureStatusPreveiwInfo(furnitureNo, 0);
        _descriptionText.Value = info.status_text;
        _modelViewer.PreviewStart(info.preview_starter);
        _modelViewer.enablePreview = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
        previewEnable = true;
    }
}
