public partial class CommonApi
{
    public static TaskHandle GetCharacterProfileStart(Action<GetCharacterProfileRespons> dst, int character_no) =>
        NetManager.inst.ExchangePacketWithTrap<GetCharacterProfileRespons>(dst, new GetCharacterProfileRequest(character_no),
            reply => reply.info.character_no == character_no);
}
