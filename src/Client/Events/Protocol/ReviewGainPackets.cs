using System.Runtime.CompilerServices;
using static PacketType;

// The thanks for a review of the game, or for telling others of it.

public sealed class GoogleReviewGainRequest() : EmptyRequestPacket(PACKET_TYPE_GOOGLEREVIEW_GAIN);
public sealed class GoogleReviewGainResponse : ResultResponsePacket;
public sealed class IosReviewGainRequest() : EmptyRequestPacket(PACKET_TYPE_IOSREVIEW_GAIN);
public sealed class IosReviewGainResponse : ResultResponsePacket;
public sealed class FacebookGainRequest() : EmptyRequestPacket(PACKET_TYPE_FACEBOOK_GAIN);
public sealed class FacebookGainResponse : ResultResponsePacket;

static class ReviewGainPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GOOGLEREVIEW_GAIN, () => new GoogleReviewGainRequest(), () => new GoogleReviewGainResponse());
        PacketRegistry.Add(PACKET_TYPE_IOSREVIEW_GAIN, () => new IosReviewGainRequest(), () => new IosReviewGainResponse());
        PacketRegistry.Add(PACKET_TYPE_FACEBOOK_GAIN, () => new FacebookGainRequest(), () => new FacebookGainResponse());
    }
}
