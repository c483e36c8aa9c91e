using Concentus;
using Concentus.Enums;
using Slipline.Content.Sounds;

namespace Slipline.Content.Music;

/// <summary>Encodes and decodes music as Opus, in 20 ms frames, at about a twelfth of the size.</summary>
internal static class OpusCodec
{
    private const int BitsPerSecond = 144_000;
    private const int MaxPacketSize = 1500;

    /// <summary>
    /// Frames on which the codec depends. The end of a piece is encoded before its beginning, and decoding starts as many frames
    /// early, which keeps the loop free of clicks.
    /// </summary>
    public const int HeardBefore = 10;

    static OpusCodec() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static void Write(Track track, Stream to)
    {
        var encoder = OpusCodecFactory.CreateEncoder(SampleBuffer.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = BitsPerSecond;
        var packets = track.Left.Length / Song.Packet;
        using var writer = new BinaryWriter(to, System.Text.Encoding.ASCII, leaveOpen: true);
        writer.Write(packets);
        var (samples, packed) = (new float[Song.Packet * 2], new byte[MaxPacketSize]);
        for (var packet = -HeardBefore; packet < packets; packet++)
        {
            var start = (packet + packets) % packets * Song.Packet;
            for (var i = 0; i < Song.Packet; i++)
                (samples[2 * i], samples[2 * i + 1]) = (track.Left[start + i], track.Right[start + i]);
            var size = encoder.Encode(samples, Song.Packet, packed, packed.Length);
            if (packet < 0)
                continue;
            writer.Write((ushort)size);
            writer.Write(packed, 0, size);
        }
    }

    public static byte[][] Read(Stream from)
    {
        using var reader = new BinaryReader(from, System.Text.Encoding.ASCII, leaveOpen: true);
        var packets = new byte[reader.ReadInt32()][];
        for (var i = 0; i < packets.Length; i++)
            packets[i] = reader.ReadBytes(reader.ReadUInt16());
        return packets;
    }

    public static IOpusDecoder MakeDecoder() => OpusCodecFactory.CreateDecoder(SampleBuffer.Rate, 2);
}
