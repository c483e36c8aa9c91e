/*
 * Pins down how the screen service shows, hides, prewarms and destroys screens, above all when
 * calls overlap. The constructor registers two screens and subscribes callbacks; the screens and
 * the callbacks write to the same Events list, so one string shows their common order. TakeEvents
 * returns that list and empties it, which is why some tests call it just to drop the events of
 * their preparation.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class FullScreenUIServiceTests : ScreenFixture
{
    public FullScreenUIServiceTests()
    {
        Register<Shop>();
        Register<Pause>();
        Screens.SubscribeUIShown<Shop>(() => Events.Add("told-1"));
        Screens.SubscribeUIShown<Shop>(() => Events.Add("told-2"));
        // IsHidden is read when the callback runs, so "gone-True" means the screen already counted
        // as hidden by then.
        Screens.SubscribeUIHidden<Shop>(() => Events.Add($"gone-{Screens.IsHidden<Shop>()}"));
    }

    [Fact]
    public void Callbacks_of_a_screen_run_in_one_fixed_order()
    {
        var show = Screens.ShowAsync<Shop>();
        // A second request during the show returns a finished task and adds no events. Callbacks
        // run last subscribed first, hence told-2 before told-1.
        Assert.True(Screens.ShowAsync<Shop>().IsCompleted);
        Assert.Equal("initialize shown told-2 told-1", TakeEvents());
        Host.Run(show);
        Assert.Equal("arrived", TakeEvents());
        Host.Run(Screens.HideAsync<Shop>());
        Assert.Equal("leaving hidden gone-True", TakeEvents());
        Assert.True(Screens.HideAsync<Shop>().IsCompleted);

        Screens.InstantShow<Shop>();
        // Destroying a shown screen takes it through the whole hide before the cleanup.
        Screens.DestroyUI<Shop>();
        Assert.Equal("shown told-2 told-1 arrived leaving hidden gone-True cleanup", TakeEvents());
        Host.RunFrames(2);
        // Looking for a destroyed screen creates it anew, which "initialize" confirms.
        Assert.NotNull(Screens.FindUI<Shop>());
        Assert.Equal("initialize", TakeEvents());
    }

    [Fact]
    public void A_late_hide_leaves_a_screen_alone_that_was_opened_again()
    {
        Screens.InstantShow<Shop>();
        // This hide is left half done, the screen is hidden at once by another call and then
        // opened again. When the first hide resumes, it must see that it is out of date and
        // neither hide the screen nor raise events.
        var first = Screens.HideAsync<Shop>();
        Host.RunFrames(2);
        Screens.InstantHide<Shop>();
        TakeEvents();
        var show = Screens.ShowAsync<Shop>();
        Host.Run(first);
        Host.Run(show);
        Host.RunFrames(20);
        Assert.True(Screens.IsShown<Shop>());
        Assert.Equal("shown told-2 told-1 arrived", TakeEvents());
    }

    [Fact]
    public void A_hide_that_another_took_over_ends_when_the_screen_is_off()
    {
        Screens.InstantShow<Shop>();
        var first = Screens.HideAsync<Shop>();
        Host.RunFrames(2);
        Screens.HideAsync<Shop>().Forget();
        // Only the first task is awaited, although the second call took over the work. It may not
        // end before the screen is really off.
        Host.Run(first);
        Assert.True(Screens.IsHidden<Shop>());
    }

    [Fact]
    public void Two_hides_at_once_end_it_once()
    {
        Screens.InstantShow<Shop>();
        var first = Screens.HideAsync<Shop>();
        Host.RunFrames(2);
        TakeEvents();
        // Both callers wait for the same hide, so the leaving events appear once and not once for
        // each call.
        Host.Run(Task.WhenAll(first, Screens.HideAsync<Shop>()));
        Assert.Equal("leaving hidden gone-True", TakeEvents());
    }

    [Fact]
    public void The_screen_shown_last_is_found_first()
    {
        Screens.InstantShow<Shop>();
        Screens.InstantShow<Pause>();
        Assert.True(Screens.TryFindShownUI<IFullScreenShowable>(out var found));
        Assert.IsType<Pause>(found);
        Screens.InstantHide<Pause>();
        Assert.True(Screens.TryFindShownUI(out found));
        Assert.IsType<Shop>(found);
        Screens.InstantHide<Shop>();
        Assert.False(Screens.TryFindShownUI(out found));
    }

    [Fact]
    public void Prewarming_takes_two_frames_and_spares_what_is_shown()
    {
        var prewarm = Screens.PrewarmAsync<Shop>();
        // During prewarming the screen counts as shown, yet only "initialize" is logged:
        // subscribers hear nothing of it.
        Assert.True(Screens.IsShown<Shop>());
        Host.Run(prewarm);
        Assert.False(Screens.IsShown<Shop>());
        Assert.Equal("initialize", TakeEvents());

        // A screen that is already open must not be closed by the end of a prewarm.
        Screens.InstantShow<Shop>();
        Host.Run(Screens.PrewarmAsync<Shop>());
        Assert.True(Screens.IsShown<Shop>());
    }

    [Fact]
    public void Unknown_screens_are_named()
    {
        Assert.Equal(
            "TopUIHierarchyPlaceholderScreen UIFactory is not found.",
            Assert.Throws<InvalidOperationException>(Screens.CreateUI<TopUIHierarchyPlaceholderScreen>).Message
        );
        // ShowAsync reports the error through its task instead of throwing, and hiding an unknown
        // screen simply succeeds. The two messages differ by the final full stop.
        Assert.Equal(
            "TopUIHierarchyPlaceholderScreen UIFactory is not found",
            Screens.ShowAsync<TopUIHierarchyPlaceholderScreen>().Exception?.InnerException?.Message
        );
        Assert.True(Screens.HideAsync<TopUIHierarchyPlaceholderScreen>().IsCompletedSuccessfully);
    }

    [Fact]
    public void Waiting_for_a_screen_ends_when_it_is_shown()
    {
        // The shop is not shown yet, so waiting for it to be hidden ends at once, while waiting
        // for it to be shown goes on.
        var (show, hide) = (Wait(new WaitForScreenShow<Shop>(Screens)), WaitForHide());
        Assert.True(hide.IsCompleted);
        Assert.False(show.IsCompleted);
        _ = Screens.ShowAsync<Shop>();
        Assert.True(show.IsCompleted);
        // The shop is already shown here, and still the wait is open: it ends with the next
        // showing, not with the present state.
        var next = new WaitForScreenShow<Shop>(Screens).AsTask();
        Assert.False(next.IsCompleted);

        static async Task Wait(WaitForScreenShow<Shop> wait) => await wait;
        async Task WaitForHide() => await new WaitForScreenHide<Shop>(Screens);
    }

    [Fact]
    public void A_lifted_screen_returns_to_where_it_came_from()
    {
        Register("top", () => new SceneObject("top", new Engine.Ui.RectTransform()).Add(new TopUIHierarchyPlaceholderScreen()));
        var parents = new FullScreenUIParentingService(Screens);
        var home = Screens.FindUI<Shop>()!.Transform.Parent;
        parents.MoveOnTopOfUIHierarchy<Shop>();
        // The second lift must not record the top screen as the place to return to, or the shop
        // would never get back to its first parent.
        parents.MoveOnTopOfUIHierarchy<Shop>();
        Assert.Same(Screens.FindUI<TopUIHierarchyPlaceholderScreen>()!.Transform, Screens.FindUI<Shop>()!.Transform.Parent);
        parents.MoveOnDefaultUIHierarchy<Shop>();
        Assert.Same(home, Screens.FindUI<Shop>()!.Transform.Parent);
    }
}
