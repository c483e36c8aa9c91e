/*
 * Gives screen tests a host, a canvas in the active scene and a screen service to which they add
 * screens by type. A derived class calls Register with a build function, and the factory made from
 * it places the screen under the canvas. Recording screens write their callbacks to the fixture's
 * one event list, which TakeEvents reads and empties.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

/// <summary>A game with the screen service, and screens that record their callbacks.</summary>
public abstract class ScreenFixture
{
    protected const float FadeSeconds = 0.2f;

    protected readonly GameHost Host = TestGame.Create();
    protected readonly FullScreenUIService Screens = new(new DebugGameLogger());
    protected readonly List<string> Events = [];
    protected readonly Canvas Canvas = Canvas.Create("canvas");
    protected readonly ISceneObjectInstantiator Instantiator;

    protected ScreenFixture()
    {
        Host.Scenes.Active.Add(Canvas.SceneObject);
        // Derived constructors may call Register, since the base constructor has set this before
        // their bodies run.
        Instantiator = new ContainerSceneObjectInstantiator(Container.Build(Host, static _ => { }));
    }

    protected void Register<T>()
        where T : RecordingScreen, new() =>
        Register(
            typeof(T).Name,
            () =>
            {
                var root = new SceneObject(typeof(T).Name, new RectTransform());
                // The screen gets the fixture's own list in place of its default one, so callbacks
                // of different screens end up in one sequence. The group sits on the same root,
                // and the fades act on it.
                return root.Add(new T { Events = Events, Group = root.Add(new CanvasGroup()) });
            }
        );

    protected void Register<T>(string name, Func<T> build)
        where T : FullScreenUIBase =>
        Screens.AddUIFactory(new FullScreenUIFactory(Instantiator, new ScreenTemplate<T>(name, build), Canvas.Transform));

    protected string TakeEvents()
    {
        var events = string.Join(' ', Events);
        // The list is emptied and not replaced, because the screens hold a reference to this very
        // instance.
        Events.Clear();
        return events;
    }

    protected sealed class Shop : RecordingScreen;

    protected sealed class Pause : RecordingScreen;

    /// <summary>
    /// Each callback adds one word, so a test can compare a whole sequence as a string. The show
    /// fade runs from 0 to 1 and the hide fade from 1 to 0.
    /// </summary>
    protected abstract class RecordingScreen : FullScreenUI
    {
        public List<string> Events { get; set; } = [];
        public CanvasGroup Group { get; set; } = null!;

        public override void Initialize() => Events.Add("initialize");

        public override void Cleanup() => Events.Add("cleanup");

        public override void OnShown() => Events.Add("shown");

        public override void OnShowAnimationFinished() => Events.Add("arrived");

        public override void OnBeforeHideAnimationStarted() => Events.Add("leaving");

        public override void OnHidden() => Events.Add("hidden");

        protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(Group, 0, 1, FadeSeconds);

        protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(Group, 1, 0, FadeSeconds);
    }
}
