using GELM.Preview;
using static StringTable.TableData;

// The item as it looks when it is worn or kept, in place of its description.
public partial class ChosenItemView
{
    public enum PreviewMode { Avatar, Pet }

    [Bound] Button _avaterInfomation = null!;
    [Bound] SceneObject _description = null!, _avaterPreview = null!, _petPreview = null!;
    [Bound] PetViewer _petViewer = null!;

    bool _previewEnable;
    PreviewMode _previewMode;

    [field: Bound] public AvatarViewer ModelViewer { get; } = null!;

    public bool previewEnable
    {
        get => _previewEnable;
        set
        {
            _previewEnable = value;
            UpdatePreviewState();
        }
    }

    public PreviewMode previewMode
    {
        get => _previewMode;
        set
        {
            _previewMode = value;
            UpdatePreviewState();
        }
    }

    /// <summary>Whether there is anything to look at.</summary>
    public void SetPermitPreview(bool permit)
    {
        if (!permit)
            previewEnable = false;
        _avaterInfomation.Object.Active = permit;
    }

    /// <summary>Lets the player look at an item, if it can be seen. What has run out is not put on.</summary>
    public void SetPreview(ItemElement? element, bool isValid = true)
    {
        SetPermitPreview(element is { isPrev: true });
        if (element is not { isPrev: true })
            return;
        previewMode = element.isPet ? PreviewMode.Pet : PreviewMode.Avatar;
        previewEnable = element.isDefaultPreview;
        if (element.isPet)
            _petViewer.PreviewStart(element.generalValue1);
        else if (isValid || element.isEmotion || element.isMountKeyItem)
            ModelViewer.ShowItem(element);
        else
            ModelViewer.PreviewStart();
    }

    void UpdatePreviewState()
    {
        var (isAvatar, isPet) = (_previewEnable && _previewMode == PreviewMode.Avatar, _previewEnable && _previewMode == PreviewMode.Pet);
        _avaterPreview.Active = ModelViewer.enablePreview = isAvatar;
        _petPreview.Active = _petViewer.enablePreview = isPet;
        _description.Active = !_previewEnable;
        _avaterInfomation.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(_previewEnable ? GuildRoomUI35 : GuildRoomUI36);
    }
}
