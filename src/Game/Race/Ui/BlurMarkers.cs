namespace Slipline.Game.Race;

/// <summary>Marks an element that shows a blurred picture. It has no behaviour.</summary>
public sealed class BlurSourceFetcher : Component;

/// <summary>Marks the object whose picture is blurred. It has no behaviour.</summary>
public sealed class BlurSourceHolder : Component;
