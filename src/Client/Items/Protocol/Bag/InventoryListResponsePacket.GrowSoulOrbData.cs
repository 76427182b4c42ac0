public partial class InventoryListResponsePacket
{
    /// <summary>Growth of a bead (soul orb).</summary>
    public struct GrowSoulOrbData
    {
        const int FirstWithManyOptions = 14;

        public bool isGrowSoulOrb;
        public int soulOrbLevel;
        public long soulOrbExp;
        public GrowInfo[]? growInfoS;

        internal void Body(Codec c, int formatVersion = FirstWithManyOptions)
        {
            State(c);
            if (formatVersion >= FirstWithManyOptions)
                GrowInfo.List(c, ref growInfoS);
            else
                GrowInfo.ShortList(c, ref growInfoS);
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

            /// <summary>First of the effect's option values; 0 if there are none.</summary>
            public int optionValue
            {
                readonly get => optionValuesS is [var first, ..] ? first : 0;
                set
                {
                    if (optionValuesS is { Length: > 0 })
                        optionValuesS[0] = value;
                    else
                        optionValuesS = [value];
                }
            }

            internal static void List(Codec c, ref GrowInfo[]? infos) => c.List32(ref infos, (c, ref info) =>
            {
                info.Growth(c);
                c.List32(ref info.optionValuesS, (c, ref value) => c.I32(ref value));
            });

            /// <summary>Reads or writes the format of older versions, which have only one option per entry.</summary>
            internal static void ShortList(Codec c, ref GrowInfo[]? infos) => c.List32(ref infos, (c, ref info) =>
            {
                info.Growth(c);
                var option = info.optionValue;
                c.I32(ref option);
                if (c.Reading)
                    info.optionValue = option;
            });

            void Growth(Codec c)
            {
                c.I32(ref growType);
                c.F32(ref growValue);
            }
        }
    }

    /// <summary>A growing bead (soul orb) in a slot.</summary>
    public struct SlotOrb
    {
        public long uid;
        public GrowSoulOrbData data;

        internal static void List(Codec c, ref SlotOrb[]? orbs)
        {
            c.List32(ref orbs, (c, ref orb) =>
            {
                c.I64(ref orb.uid);
                orb.data.State(c);
            });
            if (orbs.Length > 1 && orbs.DistinctBy(orb => orb.uid).Count() < orbs.Length)
                throw Codec.Damaged("a soul orb is set into two slots");
        }

        /// <summary>
        /// Reads or writes the ID of a bead, and returns the bead's index; -1 if it is unknown. Later fields of the message refer to the
        /// beads by ID, in a different order.
        /// </summary>
        internal static int Find(Codec c, SlotOrb[] orbs, int i)
        {
            var uid = orbs[i].uid;
            c.I64(ref uid);
            return orbs[i].uid == uid ? i : Array.FindIndex(orbs, orb => orb.uid == uid);
        }

        internal delegate void GrowthList(Codec c, ref GrowSoulOrbData.GrowInfo[]? infos);

        internal static void Growth(Codec c, SlotOrb[] orbs, GrowthList list)
        {
            for (var i = 0; i < orbs.Length; i++)
            {
                var at = Find(c, orbs, i);
                var growth = at < 0 ? null : orbs[at].data.growInfoS;
                list(c, ref growth);
                if (at >= 0)
                    orbs[at].data.growInfoS = growth;
            }
        }
    }
}
