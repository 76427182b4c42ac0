using static PacketBytes;

public class PushNotificationPacketsTests
{
    public static readonly TheoryData<RequestPacket, string> Requests = new()
    {
        { new PushNotificationSetupRequestPacket { recvMode = 3, deviceToken = "t" }, "0002 0003 0001 74" },
        { new PushNotificationMessageRequestPacket { message = "m", characterIds = [5], title = "t" }, "0001 6D 00000001 00000005 0001 74" },
        { new PushNotificationModeRequestPacket(), "0001" },
        { new PushNotificationGuildMessageRequestPacket { message = "m", guildId = 7, title = "t" }, "0001 6D 00000007 0001 74" },
    };

    [Theory, MemberData(nameof(Requests), DisableDiscoveryEnumeration = true)]
    public void PushNotificationMessagesMatchServerFormat(RequestPacket request, string bytes)
    {
        Assert.Equal(bytes.Replace(" ", ""), Write(request));
    }
}
