public sealed partial class MorvikSetting
{
    // The operators' tool writes these too, for clients on other platforms. Nothing on a desktop depends on them.
    public sealed partial class Data
    {
        public string? PromotionUrl, VersionupUrl, DravonoAccountFaqUrl, MigrationDescriptionUrl, MigrationDifferOSUrl, ModelChangeDescriptionUrl,
            Infomation, ApkUrl, AppStoreUrl, LinePackageName, LineUrlScheme, GachaAppealPageUrl, GachaRevisionTextUrl, GachaImageRevisionTextUrl;

        public bool NotUseHttpsOnWebviewLogin, IgnoreDrawRangeNoticeServer, StopNewACShop, IgnorePartytrack, IgnoreSmartBeat, IgnoreTavinPush,
            IgnoreMonthlyCourse, IgnoreMigration, IgnoreLobiRec, IgnoreNoahOffer, IgnoreNoahBanner, IgnoreNoahReward, IgnoreNoah,
            ACShopIgnoreMyRoomOpenCheck, IgnorePremiumTrade, IgnoreNeoLimitDisplayNumber, IsNewVerWvWCircumstancesWindow, ForceDispLoginButton,
            ForceGetProccessMapping, IgnoreIOSAccountBackupUserDefaults, IgnorePGSAutoLoginOnTitle, UseDialogPGSAutoLoginOnTitle,
            IgnoreInternalResources, EnableRestore;

        public int ACShopItemIdWarehouse, ACShopItemIdQuest, ACShopItemIdQuest2, ACShopItemIdDefenseStamina,
            ACShopItemIdTotalPointRankingStamina, ACShopItemIdJobChange, ACShopItemIdPetBoxFrame, ACShopGachaIdWeapon, ACShopGachaIdCloth,
            ACShopGachaIdEquipUpgrade, ACShopGachaIdEquipEvolution, ACShopGachaIdEquipElement, ACShopGachaIdAuction;

        public TavinTagData[]? TavinTagList;
    }
}
