/// <summary>The rules by which players can fight each other.</summary>
public sealed class PvRuleData : DataParseAllDicAbstract<int, PvRuleElement>
{
    /// <summary>Whether the file knows limits by strength.</summary>
    public bool enablePlayerRankLimit => buildVersion >= PvRuleElement.VersionWithRanks;

    public override bool Create(byte[]? bytes) => Create("PvRules", bytes, reader => reader.ReadInt(), ReadElement, rule => rule.id);

    public PvRuleElement? Find(int id) => FindInternal(id);

    /// <summary>What somebody offers: his own rules, and those that everybody has.</summary>
    public List<PvRuleElement> FindShopNoList(int shopNo) => FindAllInternal(rule => rule.shopNo == 0 || rule.shopNo == shopNo);
}
