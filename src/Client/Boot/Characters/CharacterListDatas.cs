using System.Collections;

/// <summary>The characters of the account with their looks, as the server last told them. Empty while they are fetched, and when that failed.</summary>
public sealed class CharacterListDatas
{
    const float TimeOut = 60;

    public ChrListResponsePacket? charaListRes { get; private set; }

    public List<ChrAvatar2ResponsePacket> chrAvatar2Packets { get; } = [];

    /// <summary>The one that was made just now, with which the player most likely wants to go on; 0 for none.</summary>
    public int newCharacterNo { get; set; }

    public bool initialized => charaListRes is not null;

    /// <summary>Fetches them on the connection that there is. The looks come before the list.</summary>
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

    /// <summary>The same on a connection of its own.</summary>
    public IEnumerator UpdateCharaInfoWithAuth()
    {
        yield return NetManager.inst.StartAuth();
        yield return UpdateCharaInfo();
        NetManager.inst.EndAuth();
    }

    /// <summary>The entry of a character; all zeros for an unknown number.</summary>
    public ChrListResponsePacket.LoginCharacterInfo FindCharaInfo(int playerNo) =>
        Array.Find(charaListRes!.inCharaInfo!, character => character.inCharaNo == playerNo);

    public ChrAvatar2ResponsePacket? FindAvatarInfo(int playerNo) => chrAvatar2Packets.Find(looks => looks.inCharactorNumber == playerNo);

    /// <summary>What a login has to know of a character; none when it is not there, or has no looks.</summary>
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
