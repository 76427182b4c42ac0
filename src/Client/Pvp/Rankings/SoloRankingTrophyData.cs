public sealed class SoloRankingTrophyData : DataParseAllDicAbstract<int, SoloRankingTrophyElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("SoloRankingTrophy", bytes, reader => reader.ReadInt(), ReadElement, trophy => trophy.id);

    public SoloRankingTrophyElement? Find(int id) => FindInternal(id);
}
