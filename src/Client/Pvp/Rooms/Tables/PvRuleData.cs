/// <summary>Table of the rules for battles between players.</summary>
public sealed class PvRuleData : DataParseAllDicAbstract<int, PvRuleElement>
{
    /// <summary>Whether the table contains limits for the rank of equipment. Older versions of the file do not.</summary>
    public bool enablePlayerRankLimit => buildVersion >= PvRuleElement.VersionWithRanks;

    public override bool Create(byte[]? bytes) => Create("PvRules", bytes, reader => reader.ReadInt(), ReadElement, rule => rule.id);

    public PvRuleElement? Find(int id) => FindInternal(id);

    /// <summary>Rules that an NPC with this shop ID offers, including the rules that all NPCs offer.</summary>
    public List<PvRuleElement> FindShopNoList(int shopNo) => FindAllInternal(rule => rule.shopNo == 0 || rule.shopNo == shopNo);
}
