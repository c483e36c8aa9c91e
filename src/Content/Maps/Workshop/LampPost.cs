namespace Slipline.Content.Maps;

/// <summary>A lamp that lights what lies below and around it after dark, or in a tunnel all day.</summary>
internal readonly record struct LampPost(Vector3 Position, float Reach, bool IsInTunnel = false, uint Color = 0xDCB47E);
