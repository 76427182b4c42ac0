using System.Runtime.CompilerServices;
using static PacketType;

static class PetPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<PetListingRequest, PetListingResponse>(PACKET_TYPE_PET_LISTING);
        PacketRegistry.Add<PetChangeStateRequest, PetChangeStateResponse>(PACKET_TYPE_PET_CHANGE_STATE);
        PacketRegistry.Add<PetGetStatusEffectRequest, PetGetStatusEffectResponse>(PACKET_TYPE_PET_GET_EFFECT);
        PacketRegistry.Add<PetMixRequest, PetMixResponse>(PACKET_TYPE_PET_MIX);
        PacketRegistry.Add<PetSellRequest, PetSellResponse>(PACKET_TYPE_PET_SELL);
        PacketRegistry.Add<PetDrawAllFromShopRequest, PetDrawAllFromShopResponse>(PACKET_TYPE_PET_DRAW_FROM_SHOP);
        PacketRegistry.AddReply<PetEquippingStateResponse>(PACKET_TYPE_PET_EQUPPING_STATE);
        PacketRegistry.Add<PetEvolveRequest, PetEvolveResponse>(PACKET_TYPE_PET_EVOLVE);
        PacketRegistry.Add<PetCollectionListingRequest, PetCollectionListingResponse>(PACKET_TYPE_PET_COLLECTION_LISTING);
        PacketRegistry.Add<PetDrawSpecialEventRequest, PetDrawSpecialEventResponse>(PACKET_TYPE_PET_DRAW_SPQCIAL_EVENT);
        PacketRegistry.Add<PetFeedRequest, PetFeedResponse>(PACKET_TYPE_PET_FEED_ITEM_UNIQUE);
        PacketRegistry.Add<PetCaseCrystallizeRequest, PetCaseCrystallizeResponse>(PACKET_TYPE_PET_CRYSTALLIZE);
        PacketRegistry.Add<PetCaseRestoreRequest, PetCaseRestoreResponse>(PACKET_TYPE_PET_RESTORE);
        PacketRegistry.Add<PetCaseListRequest, PetCaseListResponse>(PACKET_TYPE_PETCASE_LIST);
        PacketRegistry.Add<PetCaseGetStatusEffectRequest, PetCaseGetStatusEffectResponse>(PACKET_TYPE_PETCASE_GET_EFFECT);
        PacketRegistry.Add<PetConvertItemPacket, PetConvertItemResponsePacket>(PACKET_TYPE_PET_CONVERT_ITEM);
        NetManager.AddSystemPacket<PetEquippingStateResponse>(PACKET_TYPE_PET_EQUPPING_STATE, Follow);
    }

    static void Follow(PetEquippingStateResponse news)
    {
        // Ignores unknown pets. The server sends no message when a pet is put away; instead, its owner enters the map again.
        if (SceneManager.inst.currentField is null || GlobalResources.instance.petsData.Find(news.pet_no) is null)
            return;
        FieldPlayerController? owner = news.seatNo == NetManager.inst.m_seatNo ? PlayerController.inst : SceneManager.opcManager.GetOPCBySeatId(news.seatNo);
        // No pets are shown in battles whose rules give all characters a fixed appearance.
        if (owner.Exists() && PvController.m_inst?.IsUseFixedAvatar(owner.teamType) is not true)
            owner.TakePetNo = news.pet_no;
    }
}
