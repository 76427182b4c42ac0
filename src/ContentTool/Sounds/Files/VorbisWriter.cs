using Engine;
using OggVorbisEncoder;

namespace ContentTool.Sounds;

/// <summary>Compresses long sounds to a tenth of their size.</summary>
public static class VorbisWriter
{
    /// <summary>Number of samples that the encoder drops at the beginning.</summary>
    const int Swallowed = 1024;

    const float Quality = 0.2f;

    /// <summary>Compresses a looped sound so that the transition from its end to its beginning cannot be heard.</summary>
    public static byte[] WriteLoop(float[] left, float[] right, int rate)
    {
        var info = VorbisInfo.InitVariableBitRate(2, rate, Quality);
        var comments = new Comments();
        comments.AddTag(AudioClip.LoopTag, "0");
        var stream = new OggStream(serialNumber: 1);
        using var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(flush: true);

        var state = ProcessingState.Create(info);
        float[][] part = [new float[Swallowed], new float[Swallowed]];
        for (var start = -Swallowed; !stream.Finished; start += Swallowed)
        {
            for (var i = 0; i < Swallowed; i++)
            {
                var at = ((start + i) % left.Length + left.Length) % left.Length;
                part[0][i] = left[at];
                part[1][i] = right[at];
            }
            state.WriteData(part, Swallowed, 0);
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                var isLast = packet.GranulePosition >= left.Length;
                stream.PacketIn(isLast ? new(packet.PacketData, true, left.Length, packet.PacketNumber) : packet);
                WritePages(isLast);
            }
        }
        return file.ToArray();

        void WritePages(bool flush)
        {
            while (stream.PageOut(out var page, flush))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
