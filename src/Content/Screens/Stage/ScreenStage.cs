/*
 * Builds a small container around one canvas, so that a screen can be shown and its services
 * fetched by themselves. The constructor does everything in a fixed order: bindings, canvas,
 * loading indicator, language, texts. After that, Show instantiates templates under the canvas and
 * Get resolves services from the same container.
 */
using Slipline.Content.Texts;
using Slipline.Engine;
using Slipline.Engine.Injection;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Foundation;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shows a single screen without the game: provides a canvas, texts, settings that are not saved, and stand-ins for all other services.</summary>
public sealed class ScreenStage
{
    private readonly Container _container;
    private readonly Canvas _canvas = Canvas.Create("Stage");

    public ScreenStage(GameHost host, string language = "en", Action<Bindings>? more = null)
    {
        _container = Container.Build(
            host,
            bind =>
            {
                // Must come first: the bindings below replace the do-nothing services, and
                // interfaces without one keep them.
                NullService.BindAll(bind);
                bind.Single<GameTexts>();
                bind.Single<ReleaseGameLogger>();
                bind.Single<SessionOnlySaveLoad>();
                bind.Single<PlatformLocalizationProvider>();
                bind.Single<PlatformDefaultSystemLanguage>();
                bind.Single<ChangeLanguageService>();
                bind.Single<FullScreenUIService>();
                bind.Single<LocalizationFirstPassLoader>();
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<EditorConnectionProvider>(new EditorInternetConnectionConfig());
                bind.Single<StringBuilderService>();
                bind.Single<UserInfoService>();
                bind.Single<DistanceUnitService>();
                // Runs after the bindings above, so a caller can replace any of those.
                more?.Invoke(bind);
                bind.Single<StageCurrencyIcons>();
            }
        );
        _canvas.SceneObject.Add(CanvasTabletAdaptation.KeepingWidth());
        host.Scenes.Active.Add(_canvas.SceneObject);
        // Needs both the built container and the canvas, as the factory puts the loading indicator
        // under the canvas.
        Get<IFullScreenUIService>()
            .AddUIFactory(new FullScreenUIFactory(Get<ISceneObjectInstantiator>(), CoreScreens.LoadingIndicator, _canvas.Transform));
        // The language is set before the table is loaded, so that the load already finds the
        // chosen one.
        _container.Resolve<IStringTables>().SelectedLanguage = language;
        // The texts are embedded in the program, so this does not block.
        _container.Resolve<ILocalizationProvider>().LoadTableAsync(TextLocalizer.GameTable).GetAwaiter().GetResult();
    }

    public GameHost Host => _canvas.Host;

    /// <summary>
    /// An interface of the game without a real binding gives a NullService, whose calls return
    /// defaults such as null, 0 or an empty string.
    /// </summary>
    public T Get<T>()
        where T : class => _container.Resolve<T>();

    /// <summary>Shows a screen, or any other part, without its animation.</summary>
    public SceneObject Show(Template template) => Get<ISceneObjectInstantiator>().InstantiateWithDependencies(template, _canvas.Transform);
}
