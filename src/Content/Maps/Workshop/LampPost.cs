namespace Slipline.Content.Maps;

/// <summary>A lamp that lights its surroundings after dark, or always in a tunnel.</summary>
/// <param name="Halo">Metres. A lit window has none.</param>
internal readonly record struct LampPost(Vector3 Position, float Reach, bool IsInTunnel = false, uint Color = 0xDCB47E, float Halo = 1.6f);
