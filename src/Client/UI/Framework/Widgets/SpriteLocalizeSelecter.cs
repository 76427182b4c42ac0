/// <summary>Shows a picture in the version for the player's language, or in the English version if there is no such version.</summary>
public class SpriteLocalizeSelecter : Component
{
    [Bound]
    public sealed class LocalizeSet
    {
        [Bound] public LanguageType languageType;
        [Bound] public Sprite sprite = null!;
    }

    [Bound] LocalizeSet[] _localizeSets = [];

    [field: Bound] public virtual Image targetImage { get; } = null!;
    public virtual LocalizeSet[] localizeSets => _localizeSets;

    protected override void OnCreate() => targetImage.Enabled = !MorvikSetting.Instance.IgnoreAcShopShowFreeIcon;

    protected override void OnEnable()
    {
        if ((Find(StringTable.languageType) ?? Find(LanguageType.English)) is { } set)
            targetImage.Sprite = set.sprite;
    }

    LocalizeSet? Find(LanguageType language) => Array.Find(localizeSets, set => set.languageType == language);
}
