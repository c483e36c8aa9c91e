/*
 * Binds the monologue service, the shared tools of the tutorials and the two tutorials that are
 * not bound with a game mode.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Tutorials;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindDialogScreen(Bindings bind) => bind.Single<MonologService>().As<IMonologService>();

    private static void BindTutorials(Bindings bind)
    {
        bind.Single<TutorialBubbleFactory>();
        bind.Single<FingerPressAnimationFactory>();
        bind.Single<TutorialScreenService>();
        bind.Single<TutorialTiming>().AndItself();
        bind.Single<TutorialPresenter>().Itself();
        bind.Single<TutorialServices>().Itself();
        bind.Single<TutorialsRunner>();
        // The battle, free ride and elimination tutorials are bound earlier with their modes, so
        // they precede these two in an injected list.
        bind.Single<TrafficWeaveEventTutorial>();
        bind.Single<HpBarTutorial>();
    }
}
