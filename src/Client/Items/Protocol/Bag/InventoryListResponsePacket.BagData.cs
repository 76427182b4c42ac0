public partial class InventoryListResponsePacket
{
    public struct AdditionalStatus_New
    {
        public RandomStatusType status_type;
        public int status_value;

        /// <summary>Display position among an item's random bonuses. Unknown bonuses come last.</summary>
        public readonly int order => Array.IndexOf(randomStatusOrder, status_type) is >= 0 and var place ? place : int.MaxValue;

        internal static void List(Codec c, ref AdditionalStatus_New[]? statuses)
        {
            c.List16(ref statuses, (c, ref status) =>
            {
                c.I32(ref status.status_type);
                c.I32(ref status.status_value);
            });
            if (c.Reading && statuses.Length > 1)
                statuses = [.. statuses.OrderBy(status => status.order)];
        }
    }

    public struct SellHistoryData
    {
        public int historyIndex;
        public long sellTotalPrice;
        public DateTime sellDate;
    }

    /// <summary>Names of the characters who have put the item into their cases, for each type of case.</summary>
    public struct CommonCaseData
    {
        public string[]? crystalCaseMarkingChr, elementCaseMarkingChr, badStatusResistCaseMarkingChr;
    }

    public struct LimitOverData
    {
        public bool isEnableLimitOver;
        public int limitOverLevel;
        public long limitOverExp;

        public readonly float limitOverRank => limitOverLevel * 0.5f;

        internal void Body(Codec c)
        {
            c.Bool(ref isEnableLimitOver);
            c.I32(ref limitOverLevel);
            c.I64(ref limitOverExp);
        }
    }

    public struct RefineData
    {
        public bool isEnableRefine;
        public int refineLevel;

        public readonly float refineRank => refineLevel * 0.5f;

        internal void Body(Codec c)
        {
            c.Bool(ref isEnableRefine);
            c.I32(ref refineLevel);
        }
    }
}
