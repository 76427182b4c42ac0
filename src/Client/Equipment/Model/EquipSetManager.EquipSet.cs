using static EquipListResponsePacket;

public partial class EquipSetManager
{
    /// <summary>A set of equipment and costume, by the single numbers of its items.</summary>
    public sealed class EquipSet
    {
        /// <summary>From 1.</summary>
        public int setNo { get; set; }

        public long[] equipItemList { get; set; } = new long[(int)EquipParts.Max];
        public long[] avatarItemList { get; set; } = new long[(int)AvatarParts.Max];

        public void Set(int setNo, EquipSetLoadResponse reply)
        {
            this.setNo = setNo;
            // Sets leave mount and orb alone.
            for (var part = EquipParts.Right; part < EquipParts.Max; part++)
            {
                if (part is not (EquipParts.MOUNT or EquipParts.Jewel))
                    equipItemList[(int)part] = reply.equipItemList[(int)part];
            }
            reply.avatarItemList.CopyTo(avatarItemList, 0);
        }

        /// <summary>Becomes what is worn now, and follows it.</summary>
        public void Set(EquipListResponsePacket reply) => (equipItemList, avatarItemList) = (reply.inEquipItemList, reply.avatarItemList);
    }
}
