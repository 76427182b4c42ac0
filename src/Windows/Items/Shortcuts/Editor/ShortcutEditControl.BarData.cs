using static InventoryListResponsePacket;

public partial class ShortcutEditControl
{
    /// <summary>Item, skill or gesture for a slot of the skill bar, or an empty entry that clears one.</summary>
    public sealed class BarData(ShortCutDataType type = ShortCutDataType.NONE, object? metadata = null)
    {
        public ShortCutDataType type { get; } = type;

        /// <summary>Item of the bag, skill or gesture, depending on the type.</summary>
        public object? metadata { get; } = metadata;

        /// <summary>Whether the entry lies in any slot of the current bar.</summary>
        public bool registered { get; set; }

        /// <summary>Whether the skill can be used with any weapon, as those lent by rings can.</summary>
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

    /// <summary>Tab of the list, with its entries.</summary>
    public sealed record PageData(int id, string name, BarData[] elements);
}
