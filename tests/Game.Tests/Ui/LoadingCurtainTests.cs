/*
 * Checks that the curtain between menu and game counts its users: every show needs its own hide,
 * and the last hide takes the curtain away. The screen is built with four half-second timelines,
 * and Host.Run drives each call to its end unless a test keeps the task to step in halfway.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class LoadingCurtainTests : ScreenFixture
{
    private readonly LoadingCurtainService _curtain;

    public LoadingCurtainTests()
    {
        Register(
            "curtain",
            () =>
            {
                var root = new SceneObject("curtain", new RectTransform());
                return root.Add(
                    new LoadingCurtainBetweenMenuAndGame
                    {
                        LoadingStatusHolder = new SceneObject("status", root, new RectTransform()),
                        CurtainInAnimation = Half(),
                        FadeInAnimation = Half(),
                        CurtainOutAnimation = Half(),
                        FadeOutAnimation = Half(),
                    }
                );

                // Each call adds a timeline of its own to the root, so the four animations share
                // no playing state.
                Timeline Half() => root.Add(new Timeline { Length = 0.5f });
            }
        );
        _curtain = new LoadingCurtainService(Screens);
    }

    private bool IsShown => Screens.IsShown<LoadingCurtainBetweenMenuAndGame>();

    [Fact]
    public void The_curtain_opens_when_its_last_user_releases_it()
    {
        Host.Run(_curtain.ShowWithLoadingAsync(1));
        Host.Run(_curtain.ShowAsync(LoadingCurtainType.Fade));
        // Two shows and one hide leave one user, so the curtain stays, and the loading status
        // asked for by the first show stays with it.
        Host.Run(_curtain.HideAsync());
        Assert.True(IsShown);
        Assert.True(Screens.FindUI<LoadingCurtainBetweenMenuAndGame>()!.LoadingStatusHolder.ActiveSelf);
        Host.Run(_curtain.HideAsync());
        Assert.False(IsShown);
        // One hide too many must not push the count below zero, or the single show after it would
        // leave the curtain hidden.
        Host.Run(_curtain.HideAsync());
        Host.Run(_curtain.ShowAsync(LoadingCurtainType.Fade));
        Assert.True(IsShown);
    }

    [Fact]
    public void The_curtain_closes_again_when_requested_while_it_opens()
    {
        Host.Run(_curtain.ShowAsync(LoadingCurtainType.SlideTopDown));
        // The task is kept and not run to its end, so the next show arrives while the curtain is
        // still opening. The interrupted hide must complete all the same, or its caller would wait
        // for ever.
        var hide = _curtain.HideAsync();
        Host.RunFrames(5);
        Host.Run(_curtain.ShowAsync(LoadingCurtainType.SlideTopDown));
        Assert.True(hide.IsCompleted);
        Assert.True(IsShown);
    }
}
