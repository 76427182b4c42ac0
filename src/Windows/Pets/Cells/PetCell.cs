/// <summary>Cell for a pet, with data that its window has prepared.</summary>
public sealed class PetCell : Component
{
    public const string Path = "GELM/Pet/PetCell";

    [Bound] AtlasImage _icon = null!, _iconFrame = null!, _rarityIcon = null!;
    [Bound] Button _button = null!;
    [Bound] Image _activeBG = null!, _lockIcon = null!;
    [Bound] Text _titleText = null!, _rarityText = null!, _valueText = null!, _setText = null!;

    public Button Button => _button;
    public PetCellDispData? Data { get; private set; }

    /// <summary>
    /// Copies the data into the controls once. Later changes to the data object do not show until
    /// this is called again.
    /// </summary>
    public void SetInfo(PetCellDispData data, Action<PetCell>? buttonAction = null)
    {
        // Stored so that the click action, which receives only the cell, can find out which pet it
        // stands for.
        Data = data;
        AtlasResources.inst.SetItemSpriteAtlas(_icon, data.iconPath);
        SpritePackManager.instance.GetSprite(_iconFrame, SpritePackManager.AtlasType.Common, data.iconFrameName);
        SpritePackManager.instance.GetSprite(_rarityIcon, SpritePackManager.AtlasType.Icon, data.rarityIconPath);
        _titleText.Value = data.name;
        _rarityText.Value = data.rarity;
        _valueText.Value = data.valueText;
        _activeBG.Object.Active = data.isSelect;
        _lockIcon.Object.Active = data.isLock;
        _setText.Value = data.setStateText;
        _setText.Color = data.setStateColor;
        // Without an action the button keeps the handlers it already has, so a cell can be redrawn
        // without losing its click.
        if (buttonAction is null)
            return;
        // Cleared first, because a reused cell would otherwise run the old action as well as the
        // new one.
        _button.OnClick.Clear();
        _button.OnClick.Add(() => buttonAction(this));
    }
}
