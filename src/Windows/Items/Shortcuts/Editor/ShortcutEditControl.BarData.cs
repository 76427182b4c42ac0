using static InventoryListResponsePacket;

public partial class ShortcutEditControl
{
    /// <summary>Something that can lie in a slot, or the nothing that empties one.</summary>
    public sealed class BarData(ShortCutDataType type = ShortCutDataType.NONE, object? metadata = null)
    {
        public ShortCutDataType type { get; } = type;

        /// <summary>The record of the bag, the skill or the emotion.</summary>
        public object? metadata { get; } = metadata;

        /// <summary>Whether it lies in some slot of the group.</summary>
        public bool registered { get; set; }

        /// <summary>Rings lend skills whatever the weapon is.</summary>
        public bool isIgnoreWeaponCheck { get; init; }

        public long uniqueId => metadata switch
        {
            Bag bag => bag.itemUniqueNo,
            SkillItemElement skill => skill.skill_item_no,
            EmotionElement emotion => emotion.emotion_no,
            _ => 0,
        };

        public string itemName => metadata switch
        {
            Bag bag => bag.itemElement?.fullName ?? "",
            SkillItemElement skill => skill.fullName,
            EmotionElement emotion => emotion.emotion_name,
            _ => "",
        };

        public string description => metadata switch
        {
            Bag bag => bag.itemElement?.jpDescription ?? "",
            SkillItemElement skill => string.Join("\n\n",
                new[] { SkillDescription.SkillFeatureText(skill, null), skill.japanese_description }.Where(text => text.Length > 0)),
            EmotionElement emotion => emotion.emotion_Description,
            _ => "",
        };

        public bool IsSame(BarData other) => type == other.type && uniqueId == other.uniqueId;
    }

    /// <summary>A tab and what it offers.</summary>
    public sealed record PageData(int id, string name, BarData[] elements);
}
