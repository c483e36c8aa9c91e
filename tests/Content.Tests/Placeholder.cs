/*
 * Runs a bare game host for one frame and counts it.
 */
namespace Slipline.Content.Tests;
public class PlaceholderTests { [Fact] public void A_game_runs_without_a_window() { var host = new GameHost(); host.Frame(0.02f); Assert.Equal(1, host.Clock.FrameCount); } }
