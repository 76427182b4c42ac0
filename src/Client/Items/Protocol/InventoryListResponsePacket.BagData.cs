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

        internal void Body(Codec c)
        {
            c.Bool(ref isEnableRefine);
            c.I32(ref refineLevel);
        }
    }

    public struct GrowSoulOrbData
    {
        public bool isGrowSoulOrb;
        public int soulOrbLevel;
        public long soulOrbExp;
        public GrowInfo[]? growInfoS;

        internal void Body(Codec c)
        {
            State(c);
            c.List32(ref growInfoS, (c, ref info) =>
            {
                c.I32(ref info.growType);
                c.F32(ref info.growValue);
                c.List32(ref info.optionValuesS, (c, ref value) => c.I32(ref value));
            });
        }

        internal void State(Codec c)
        {
            c.Bool(ref isGrowSoulOrb);
            c.I32(ref soulOrbLevel);
            c.I64(ref soulOrbExp);
        }

        public struct GrowInfo
        {
            public int growType;
            public float growValue;
            public int[]? optionValuesS;
        }
    }
}
