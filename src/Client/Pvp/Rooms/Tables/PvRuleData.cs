/// <summary>Table of rules for battles between players.</summary>
public sealed class PvRuleData : DataParseAllDicAbstract<int, PvRuleElement>
{
    /// <summary>Whether the table's version has limits for the rank of gear.</summary>
    public bool enablePlayerRankLimit => buildVersion >= PvRuleElement.VersionWithRanks;

    public override bool Create(byte[]? bytes) => Create("PvRules", bytes, reader => reader.ReadInt(), ReadElement, rule => rule.id);

    public PvRuleElement? Find(int id) => FindInternal(id);

    /// <summary>Rules that a person offers: those of this shop number, and those that everybody offers.</summary>
    public List<PvRuleElement> FindShopNoList(int shopNo) => FindAllInternal(rule => rule.shopNo == 0 || rule.shopNo == shopNo);
}
