/*
 * Checks how game modes show progress: the difficulty bars, and the knobs that stand for steps in
 * a progression. Each test builds its holders in memory, makes one update, then asks which scene
 * objects are still active, so a result counts only when exactly one look or bar is on.
 */
using Slipline.Game.Modes;

namespace Slipline.Game.Tests.Modes;

public class ProgressDisplayTests
{
    [Theory]
    [InlineData(Difficulty.Easy, Difficulty.Easy)]
    [InlineData(Difficulty.Medium, Difficulty.Hard)]
    [InlineData(Difficulty.Expert, Difficulty.Hard)]
    public void A_difficulty_without_a_bar_is_shown_as_the_highest(Difficulty level, Difficulty shown)
    {
        // Medium and Expert have no bar here, so both must fall back to Hard, which is listed
        // first.
        var holder = new DifficultyHolder { LevelProgressBars = [(Difficulty.Hard, new("hard")), (Difficulty.Easy, new("easy"))] };
        new CompositeDifficultyHolder { Holders = [holder] }.SetDifficultyLevel(level);
        Assert.Equal(shown, Assert.Single(holder.LevelProgressBars, static bar => bar.Holder.ActiveSelf).Level);
    }

    [Fact]
    public void Knobs_show_what_is_done_open_locked_and_chosen()
    {
        var knobs = Enumerable
            .Range(0, 4)
            .Select(static _ => new SceneObjectProgressionKnob
            {
                Looks = [.. Enum.GetValues<ProgressionKnobStatus>().Select(static status => (new SceneObject("look"), status))],
            })
            .ToArray();
        // Index 0 lies below the last unlocked one and is Completed, 1 is Unlocked, 2 is chosen
        // yet still locked, 3 is plainly Locked.
        new ProgressionKnobLayout { Knobs = knobs }.UpdateLayout(lastUnlockedIndex: 1, selectedIndex: 2);
        Assert.Equal(
            [
                ProgressionKnobStatus.Completed,
                ProgressionKnobStatus.Unlocked,
                ProgressionKnobStatus.LockedSelected,
                ProgressionKnobStatus.Locked,
            ],
            knobs.Select(static knob => knob.Looks.Single(static look => look.Holder.ActiveSelf).Status)
        );
    }
}
