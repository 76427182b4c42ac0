using GELM.Preview;
using static StringTable.TableData;

// Preview of an item as it looks on a character, as a pet or as furniture, in place of its description.
public partial class ChosenItemView
{
    public enum PreviewMode { Avatar, Pet, Furniture }

    [Bound] Button _avaterInfomation = null!;
    [Bound] SceneObject _description = null!, _avaterPreview = null!, _petPreview = null!, _furniturePreview = null!;
    [Bound] PetViewer _petViewer = null!;
    [Bound] ModelViewer _furnitureViewer = null!;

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

    /// <summary>Sets whether the player can switch to a preview.</summary>
    public void SetPermitPreview(bool permit)
    {
        if (!permit)
            previewEnable = false;
        _avaterInfomation.Object.Active = permit;
    }

    /// <summary>Offers a preview if the item can be seen. Costumes whose time has run out are not put on.</summary>
    public void SetPreview(ItemElement? element, bool isValid = true)
    {
        SetPermitPreview(element is { isPrev: true } or { isFurniture: true });
        if (element is { isFurniture: true })
        {
            previewMode = PreviewMode.Furniture;
            previewEnable = true;
            _furnitureViewer.PreviewStart(new MyRoomFurnitureStatusPreveiwInfo(element.itemNo, 0).preview_starter);
        }
        if (element is not { isPrev: true, isFurniture: false })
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

    /// <summary>
    /// Shows an item on a character, including equipment that is not a costume. Costumes whose time has run out are not put on.
    /// </summary>
    public void TryOn(InventoryListResponsePacket.Bag item, EquipSite site, AvatarDisplay look)
    {
        ModelViewer.BaseAvatar = look;
        if (item.itemElement is not { } element || !element.isPrev && element.GetModelPath(look.sex_no).Length == 0)
            return;
        SetPermitPreview(true);
        previewMode = PreviewMode.Avatar;
        previewEnable = element.isDefaultPreview;
        if (element.isMountKeyItem)
            ModelViewer.ShowItem(element);
        else if (item.IsValidityItem(SceneManager.serverTimeManager.EmulationTime))
            ModelViewer.PreviewStart(element.itemNo, site);
        else
            ModelViewer.PreviewStart();
    }

    void UpdatePreviewState()
    {
        ModelViewer.enablePreview = Shows(PreviewMode.Avatar);
        _avaterPreview.Active = Shows(PreviewMode.Avatar);
        _petViewer.enablePreview = Shows(PreviewMode.Pet);
        _petPreview.Active = Shows(PreviewMode.Pet);
        _furnitureViewer.enablePreview = Shows(PreviewMode.Furniture);
        _furniturePreview.Active = Shows(PreviewMode.Furniture);
        _description.Active = !_previewEnable;
        _avaterInfomation.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(_previewEnable ? GuildRoomUI35 : GuildRoomUI36);
    }

    bool Shows(PreviewMode mode) => _previewEnable && _previewMode == mode;
}
