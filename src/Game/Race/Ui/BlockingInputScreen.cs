using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>An invisible screen that blocks all input to the screens behind it.</summary>
public sealed class BlockingInputScreen : FullScreenUI;
