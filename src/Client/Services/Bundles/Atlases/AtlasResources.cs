/// <summary>Finds the atlases with the icons of items, skills and gestures.</summary>
public sealed class AtlasResources
{
    const string DefaultSprite = "skill";

    AtlasPearArray? items, emotions, skills;

    /// <summary>
    /// Atlas that is installed with the program. Until the downloaded atlases have been loaded, only such atlases are available.
    /// </summary>
    static SpriteAtlas BuiltIn(string name) => Sprites.Atlas(name);

    AtlasPearArray m_item_atlases => items ?? new(BuiltIn("Item"));
    AtlasPearArray m_emotion_atlases => emotions ?? new(BuiltIn("Emotion"));
    AtlasPearArray m_skill_atlases => skills ?? new(BuiltIn("Skill"));

    public static AtlasResources inst { get; } = new();

    public SpriteAtlas? item_atlas1 => m_item_atlases.GetColorAtlas(0);
    public SpriteAtlas? item_atlas2 => m_item_atlases.GetColorAtlas(1);
    public SpriteAtlas? emotion_atlas1 => m_emotion_atlases.GetColorAtlas(0);
    public SpriteAtlas? novice_atlas1 => m_skill_atlases.GetColorAtlas(0);

    /// <summary>Sets the loaded atlases for items, gestures and skills. Each array is in search order.</summary>
    public void Initialize(SpriteAtlas?[] items, SpriteAtlas?[] emotions, SpriteAtlas?[] skills)
    {
        this.items = new([BuiltIn("Item"), .. items]);
        this.emotions = new([.. emotions, BuiltIn("Emotion")]);
        this.skills = new([.. skills, BuiltIn("Skill")]);
    }

    public SpriteAtlas? GetItemSpriteAtlas(string spriteName) => m_item_atlases.GetColorAtlasOrDefault(spriteName, item_atlas1);
    public SpriteAtlas? GetSkillSpriteAtlas(string spriteName) => m_skill_atlases.GetColorAtlasOrDefault(spriteName, novice_atlas1);
    public SpriteAtlas? GetEmotionSpriteAtlas(string spriteName) => m_emotion_atlases.GetColorAtlasOrDefault(spriteName, emotion_atlas1);

    public bool SetItemSpriteAtlas(AtlasImage image, string spriteName) => m_item_atlases.SetColorSpriteAtlas(image, spriteName, item_atlas1, DefaultSprite);
    public bool SetSkillSpriteAtlas(AtlasImage image, string spriteName) => m_skill_atlases.SetColorSpriteAtlas(image, spriteName, novice_atlas1, DefaultSprite);
    public bool SetEmotionSpriteAtlas(AtlasImage image, string spriteName) => m_emotion_atlases.SetColorSpriteAtlas(image, spriteName, emotion_atlas1, DefaultSprite);
}
