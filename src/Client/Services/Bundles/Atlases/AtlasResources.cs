/// <summary>Knows which atlas has the icon of an item, a skill or an emotion.</summary>
public sealed class AtlasResources
{
    const string DefaultSprite = "skill";

    AtlasPearArray m_item_atlases = new(), m_emotion_atlases = new(), m_skill_atlases = new();

    public static AtlasResources inst { get; } = new();

    public SpriteAtlas? item_atlas1 => m_item_atlases.GetColorAtlas(0);
    public SpriteAtlas? item_atlas2 => m_item_atlases.GetColorAtlas(1);
    public SpriteAtlas? emotion_atlas1 => m_emotion_atlases.GetColorAtlas(0);
    public SpriteAtlas? novice_atlas1 => m_skill_atlases.GetColorAtlas(0);

    public void Initialize(AtlasPearArray items, AtlasPearArray emotions, AtlasPearArray skills) =>
        (m_item_atlases, m_emotion_atlases, m_skill_atlases) = (items, emotions, skills);

    public SpriteAtlas? GetItemSpriteAtlas(string spriteName) => m_item_atlases.GetColorAtlasOrDefault(spriteName, item_atlas1);
    public SpriteAtlas? GetSkillSpriteAtlas(string spriteName) => m_skill_atlases.GetColorAtlasOrDefault(spriteName, novice_atlas1);
    public SpriteAtlas? GetEmotionSpriteAtlas(string spriteName) => m_emotion_atlases.GetColorAtlasOrDefault(spriteName, emotion_atlas1);

    public bool SetItemSpriteAtlas(AtlasImage image, string spriteName) => m_item_atlases.SetColorSpriteAtlas(image, spriteName, item_atlas1, DefaultSprite);
    public bool SetSkillSpriteAtlas(AtlasImage image, string spriteName) => m_skill_atlases.SetColorSpriteAtlas(image, spriteName, novice_atlas1, DefaultSprite);
    public bool SetEmotionSpriteAtlas(AtlasImage image, string spriteName) => m_emotion_atlases.SetColorSpriteAtlas(image, spriteName, emotion_atlas1, DefaultSprite);
}
