/*
 * Steps one InputState through pointer, button and axis changes and notes after each whether the
 * pointer counts as idle.
 */
using Slipline.Engine.Input;

namespace Slipline.Engine.Tests;

public class InputTests
{
    [Fact]
    public void The_pointer_rests_from_the_first_push_on_the_pad_until_the_mouse_is_used()
    {
        var input = new InputState();
        var states = new List<bool>();
        // Writing the position it already has, (5, 5), does not wake the pointer, but moving to
        // (6, 5) does, and so does a press without movement.
        foreach (
            var use in (Action[])
                [
                    () => input.Pointer = new(5, 5),
                    () => input.Set(PadButton.South, true),
                    () => input.Pointer = new(5, 5),
                    () => input.Pointer = new(6, 5),
                    () => input.Set(PadAxis.LeftX, 1),
                    () => input.SetPointer(down: true),
                ]
        )
        {
            use();
            states.Add(input.IsPointerIdle);
        }
        Assert.Equal([false, true, true, false, true, false], states);
    }
}
