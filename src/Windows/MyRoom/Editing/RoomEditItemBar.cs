using GuildRoom;

/// <summary>Row for a piece of furniture, or for a spot and the furniture on it.</summary>
public sealed class RoomEditItemBar : ButtonControlBase<RoomEditItemBar>
{
    [Bound] Text _name = null!, _remain = null!;
    [Bound] SceneObject _equip = null!, _plus = null!;
    [Bound] AtlasImage _icon = null!;

    /// <summary>Furniture or spot that the row stands for.</summary>
    public object? data { get; private set; }

    public void Show(object? data, string name, Furniture? piece = null, string remain = "", bool isPlaced = false)
    {
        this.data = data;
        _name.Value = name;
        _remain.Value = remain;
        _equip.Active = isPlaced;
        _plus.Active = false;
        var picture = piece?.furniture_element?.icon_name ?? "";
        _icon.Object.Active = picture.Length > 0;
        AtlasResources.inst.SetItemSpriteAtlas(_icon, picture);
    }

    /// <summary>Shows a plus sign, for rows that add furniture.</summary>
    public void ShowPlus() => _plus.Active = true;
}
