using System.Collections;

/// <summary>
/// Characters of the account and their appearance, from the last request. The list is empty during a request and after a failed one.
/// </summary>
public sealed class CharacterListDatas
{
    const float TimeOut = 60;

    public ChrListResponsePacket? charaListRes { get; private set; }

    public List<ChrAvatar2ResponsePacket> chrAvatar2Packets { get; } = [];

    /// <summary>ID of a character that was just created, which is selected first in the list; 0 if there is none.</summary>
    public int newCharacterNo { get; set; }

    public bool initialized => charaListRes is not null;

    /// <summary>
    /// Requests the characters over the existing connection. Collects their appearances during the request, because the server sends these
    /// before the list of characters.
    /// </summary>
    public IEnumerator UpdateCharaInfo()
    {
        charaListRes = null;
        chrAvatar2Packets.Clear();
        PacketRecieveHandler keepLooks = (_, packet) =>
        {
            if (packet is ChrAvatar2ResponsePacket looks)
                chrAvatar2Packets.Add(looks);
        };
        NetManager.inst.packetRecieveEvent += keepLooks;
        try
        {
            yield return NetManager.inst.ExchangePacket<ChrListResponsePacket>(reply => charaListRes = reply, new ChrListRequestPacket(), TimeOut);
        }
        finally
        {
            NetManager.inst.packetRecieveEvent -= keepLooks;
        }
        if (!initialized)
            chrAvatar2Packets.Clear();
    }

    /// <summary>Requests the characters over a separate connection.</summary>
    public IEnumerator UpdateCharaInfoWithAuth()
    {
        yield return NetManager.inst.StartAuth();
        yield return UpdateCharaInfo();
        NetManager.inst.EndAuth();
    }

    /// <summary>Entry of the list for a character; an empty entry if the ID is unknown.</summary>
    public ChrListResponsePacket.LoginCharacterInfo FindCharaInfo(int playerNo) =>
        Array.Find(charaListRes!.inCharaInfo!, character => character.inCharaNo == playerNo);

    public ChrAvatar2ResponsePacket? FindAvatarInfo(int playerNo) => chrAvatar2Packets.Find(looks => looks.inCharactorNumber == playerNo);

    /// <summary>
    /// Data of a character that is needed for its login; null if the character or its appearance is missing from the list.
    /// </summary>
    public PlayerInfo? FindLoginInfo(int playerNo)
    {
        if (!initialized || FindCharaInfo(playerNo) is not { inCharaNo: > 0 } character || FindAvatarInfo(playerNo) is not { } looks)
            return null;
        var info = new PlayerInfo();
        info.SetInfo(character);
        info.SetInfo(looks);
        return info;
    }

    public void UpdateCharacterName(int playerNo, string name)
    {
        var characters = charaListRes!.inCharaInfo!;
        var at = Array.FindIndex(characters, character => character.inCharaNo == playerNo);
        if (at >= 0)
            characters[at].inCharaName = name;
    }
}
