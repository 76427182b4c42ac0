/*
 * Each reward has an empty request, so the packet type alone tells which reward is claimed, and a
 * response that adds nothing to the common result packet. Register pairs them when the module is
 * loaded.
 */
using System.Runtime.CompilerServices;
using static PacketType;

// Claims rewards for reviewing the game or recommending it to others.

public sealed class GoogleReviewGainRequest : EmptyRequestPacket;
public sealed class GoogleReviewGainResponse : ResultResponsePacket;
public sealed class IosReviewGainRequest : EmptyRequestPacket;
public sealed class IosReviewGainResponse : ResultResponsePacket;
public sealed class FacebookGainRequest : EmptyRequestPacket;
public sealed class FacebookGainResponse : ResultResponsePacket;

/// <summary>
/// The classes of a pair are distinct types without members, so that each can be registered under
/// its own packet type.
/// </summary>
static class ReviewGainPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GoogleReviewGainRequest, GoogleReviewGainResponse>(PACKET_TYPE_GOOGLEREVIEW_GAIN);
        PacketRegistry.Add<IosReviewGainRequest, IosReviewGainResponse>(PACKET_TYPE_IOSREVIEW_GAIN);
        PacketRegistry.Add<FacebookGainRequest, FacebookGainResponse>(PACKET_TYPE_FACEBOOK_GAIN);
    }
}
