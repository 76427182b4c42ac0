using System.Runtime.CompilerServices;
using static PacketType;

static class GrowthPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_ITEM_BUILDUP, () => new ItemBuildupRequest(), () => new ItemBuildupRespons());
        PacketRegistry.Add(PACKET_TYPE_ITEM_BUILDUP2, () => new ItemBuildup2Request(), () => new ItemBuildup2Respons());
        PacketRegistry.Add(PACKET_TYPE_ITEM_LIMIT_OVER_BUILDUP, () => new ItemLimitOverBuildUpRequest(), () => new ItemLimitOverBuildUpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEM_REFINE_UP, () => new ItemRefineUpRequestPacket(), () => new ItemRefineUpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GROW_SOULORB_BUILDUP, () => new GrowSoulOrbBuildUpRequestPacket(), () => new GrowSoulOrbBuildUpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_AROSAL, () => new BuildArosalRequest(), () => new BuildArosalResponse());
        PacketRegistry.Add(PACKET_TYPE_ITEM_TYPE_ENHANCES, () => new ItemTypeEnhancesRequest(), () => new ItemTypeEnhancesResponse());
        PacketRegistry.Add(PACKET_TYPE_MATERIA_OPTION_INHERIT, () => new MateriaOptionInheritRequest(), () => new MateriaOptionInheritResponse());
        PacketRegistry.Add(PACKET_TYPE_WEAPON_SLOT_INSTALLING, () => new WeaponSlotInstallingRequest(), () => new WeaponSlotInstallingResponse());
        PacketRegistry.Add(PACKET_TYPE_WEAPON_SLOT_LOCK_RELEASE, () => new WeaponSlotLockReleaseRequest(), () => new WeaponSlotLockReleaseResponse());
        PacketRegistry.Add(PACKET_TYPE_WEAPON_ELEMENT_ADD, () => new WeaponElementAddRequest(), () => new WeaponElementAddResponse());
        PacketRegistry.Add(PACKET_TYPE_WEAPON_ELEMENT_STR, () => new WeaponElementStrRequest(), () => new WeaponElementStrResponse());
        PacketRegistry.Add(PACKET_TYPE_WEAPON_ELEMENT_REMOVE, () => new WeaponElementRemoveRequest(), () => new WeaponElementRemoveResponse());
        PacketRegistry.Add(PACKET_TYPE_AROUSAL_REMOVE, () => new ArosalRemoveRequestPacket(), () => new ArosalRemoveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LIMIT_OVER_REMOVE, () => new LimitOverRemoveRequestPacket(), () => new LimitOverRemoveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_REFINE_REMOVE, () => new RefineRemoveRequestPacket(), () => new RefineRemoveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_AROUSAL_REMOVE_GAIN_CASE_ITEM,
            () => new ArosalRemoveGainCaseItemRequestPacket(), () => new ArosalRemoveGainCaseItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LIMIT_OVER_REMOVE_GAIN_CASE_ITEM, () => new LimitOverRemoveGainCaseItemRequestPacket(),
            () => new LimitOverRemoveGainCaseItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_REFINE_REMOVE_GAIN_CASE_ITEM,
            () => new RefineRemoveGainCaseItemRequestPacket(), () => new RefineRemoveGainCaseItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEM_STATUSUP_INFO, () => new GetItemStatusRequest(), () => new GetItemStatusResponse());
        PacketRegistry.Add(PACKET_TYPE_ITEM_STATUSUP_INFO_LIST, () => new GetItemStatusListRequest(), () => new GetItemStatusInfoListResponse());
    }
}
