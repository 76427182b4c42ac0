public sealed partial class MorvikSetting
{
    public sealed partial class Data
    {
        /// <summary>Switches off every way into the paid shop.</summary>
        public bool IgnoreACShop;

        /// <summary>What opens where a bag is full, dungeon points are short or an equip set wants more room.</summary>
        public int ACShopItemIdBagFrame, ACShopItemIdBagWeight, ACShopItemIdDungeonPoint, ACShopGachaIdEquipLvUnlimit;

        public string ACShopImgSettingFileName = "";

        /// <summary>Whole days between two hints that the shop sells room for a full bag; below 1 there is none.</summary>
        public int ACShopGuideDaysInventory;

        public bool IgnoreGachaAddStatus = true;

        public string ACShopHelpUrlPickup = "", ACShopHelpUrlBeginner = "", ACShopHelpUrlEquip = "", ACShopHelpUrlItem = "",
            ACShopHelpUrlAvatar = "", ACShopHelpUrlOther = "", ACShopHelpUrlShop = "";

        /// <summary>What the shop shows only while a store tests the client.</summary>
        public int[] ACShopInReviewProductIds = [];
    }
}
