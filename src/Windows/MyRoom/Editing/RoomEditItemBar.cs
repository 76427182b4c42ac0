using GuildRoom;

/// <summary>A piece of furniture, or a place with what is there.</summary>
public sealed class RoomEditItemBar : ButtonControlBase<RoomEditItemBar>
{
    [Bound] Text _name = null!, _remain = null!;
    [Bound] SceneObject _equip = null!, _plus = null!;
    [Bound] AtlasImage _icon = null!;

    /// <summary>What the row stands for.</summary>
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

    /// <summary>Says that it adds something.</summary>
    public void ShowPlus() => _plus.Active = true;
}
