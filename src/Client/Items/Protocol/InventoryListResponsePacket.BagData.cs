public partial class InventoryListResponsePacket
{
    public struct AdditionalStatus_New
    {
        public RandomStatusType status_type;
        public int status_value;
    }

    public struct SellHistoryData
    {
        public int historyIndex;
        public long sellTotalPrice;
        public DateTime sellDate;
    }

    /// <summary>The marks of the cases that count the item.</summary>
    public struct CommonCaseData
    {
        public string[]? crystalCaseMarkingChr, elementCaseMarkingChr, badStatusResistCaseMarkingChr;
    }

    public struct LimitOverData
    {
        public bool isEnableLimitOver;
        public int limitOverLevel;
        public long limitOverExp;
    }

    public struct RefineData
    {
        public bool isEnableRefine;
        public int refineLevel;
    }

    public struct GrowSoulOrbData
    {
        public bool isGrowSoulOrb;
        public int soulOrbLevel;
        public long soulOrbExp;
        public GrowInfo[]? growInfoS;

        public struct GrowInfo
        {
            public int growType;
            public float growValue;
            public int[]? optionValuesS;
        }
    }
}
