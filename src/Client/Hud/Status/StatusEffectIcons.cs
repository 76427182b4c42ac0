/// <summary>Row of icons for the status effects on the player's own character.</summary>
public sealed class StatusEffectIcons : Component
{
    const int IconCountMax = 12;

    readonly record struct Icon(IStatusEffectInfo statusEffectInfo, SceneObject image);

    [Bound] StatusEffectIconButton _iconButtonTemplate = null!;
    [Bound] StatusEffectDescView _iconDescView = null!;

    readonly List<Icon> iconList = new(IconCountMax);

    public void OnAddIcon(IStatusEffectInfo statusEffectInfo)
    {
        // An effect without an icon name gets no place in the row. If the same effect is already
        // there, the existing icon stays as it is, at its old position.
        if (string.IsNullOrEmpty(statusEffectInfo.iconName) || iconList.Exists(icon => icon.statusEffectInfo.CheckSame(statusEffectInfo)))
            return;
        // A full row loses its oldest icon, so the newest twelve remain.
        if (iconList.Count >= IconCountMax)
            RemoveAt(0);
        var button = _iconButtonTemplate.AddCopy();
        button.SetInfo(statusEffectInfo);
        button.button.OnClick.Add(() => OnSelectShowDesc(statusEffectInfo, button.Object));
        iconList.Add(new(statusEffectInfo, button.Object));
    }

    /// <summary>
    /// The match is made with CheckSame, so the caller needn't pass the object that was added. An
    /// effect that isn't in the row is ignored.
    /// </summary>
    public void OnDeleteIcon(IStatusEffectInfo statusEffectInfo)
    {
        var at = iconList.FindIndex(icon => icon.statusEffectInfo.CheckSame(statusEffectInfo));
        if (at >= 0)
            RemoveAt(at);
    }

    /// <summary>Replaces all icons by icons for the current status effects.</summary>
    public void SetIcons(IEnumerable<IStatusEffectInfo> effects)
    {
        // Clearing the list alone would leave the buttons in the scene, whereas RemoveAt destroys
        // them too.
        while (iconList.Count > 0)
            RemoveAt(0);
        foreach (var effect in effects)
            OnAddIcon(effect);
    }

    public void OnSelectShowDesc(IStatusEffectInfo statusEffectInfo, SceneObject image) => _iconDescView.UpdateContent(statusEffectInfo, image.Rect);

    protected override void OnCreate() => _iconDescView.Object.Active = false;

    void RemoveAt(int index)
    {
        // Must come before the removal from the list, after which the index would point to the
        // next icon.
        iconList[index].image.Destroy();
        iconList.RemoveAt(index);
    }
}
