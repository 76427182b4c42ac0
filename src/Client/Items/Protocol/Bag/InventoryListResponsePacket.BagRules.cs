public partial class InventoryListResponsePacket
{
    public partial struct Bag
    {
        public readonly int arousalCount => arousal_count ?? 0;
        public readonly float arousalRank => arousalCount * 0.5f;

        /// <summary>Number of levels that the item can gain beyond its normal maximum (limit break).</summary>
        public readonly int limitOverEnableLv => arousalCount;
        public readonly bool isLimitOver => limitOverData.limitOverLevel >= 1 || limitOverData.limitOverExp > 0;

        /// <summary>Whether the item is permanently bound to one character.</summary>
        public bool isReleasedCharacter => _released_character_no >= 1 && itemElement is { } item
            && (isLimitOver || arousalCount > 0 || CommonUtilBase.GetElementLevelByBuffItem(tables.itemData.Find(element)) > 10 || item.fixing_owner_flg);

        public int released_character_no => isReleasedCharacter ? _released_character_no : 0;

        /// <summary>
        /// Rank of the item. Growing beads (soul orbs), and items for the special cases for awakening, refining and limit breaks, have an
        /// individual rank. All other items have the rank from the item table.
        /// </summary>
        public float itemRank => IsRaised(out var rank) || IsGrown(out rank) ? rank : itemElement?.itemLv ?? 0;

        public string itemRankText => IsRaised(out var rank) ? rank.ToString("#0.00") : ((int)itemRank).ToString();

        public string fullName => itemElement is not { } item ? ""
            : IsRaised(out var rank) || tables.constData.enableSoulOrbRank && IsGrown(out rank)
                ? StringTable.GetStringTable(StringTable.TableData.Common_ItemFullNameFormat, item.jpName, rank.ToString("#0.##"))
                : item.fullName;

        /// <summary>Whether the item may be moved between the bag and a storage that all characters of the account share.</summary>
        /// <param name="ownerId">ID of the player's own character.</param>
        /// <param name="checkIn">Whether the item moves into the storage.</param>
        public bool CanDeposit(int ownerId, bool checkIn) => !isReleasedCharacter || _released_character_no != ownerId == checkIn;

        /// <summary>Whether the item has not expired yet.</summary>
        /// <param name="currentTime">Time in the time zone of the game's events, which may not be that of the device.</param>
        public bool IsValidityItem(DateTime currentTime) => getDate == default || itemElement is not { gettingExpirationMinits: > 0 and var minutes }
            || currentTime <= CommonUtilBase.GetTimeOnLocale(getDate).AddMinutes(minutes);

        bool IsRaised(out float rank)
        {
            rank = itemElement switch
            {
                { isArousalCase: true } => arousalRank,
                { isLimitoverCase: true } => limitOverData.limitOverRank,
                { isRefineCase: true } => refineData.refineRank,
                _ => 0,
            };
            return rank > 0;
        }

        bool IsGrown(out float level)
        {
            level = itemElement is { isGrowSoulOrb: true } ? growSoulOrbData.soulOrbLevel : 0;
            return level > 0;
        }
    }
}
