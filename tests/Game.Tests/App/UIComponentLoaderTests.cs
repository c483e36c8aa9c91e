/*
 * Tests that the loader shares one object between calls and forgets it on cleanup. The second
 * request starts before the first has been run to its end, and both must give the same badge.
 */
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Tests.Ui;

namespace Slipline.Game.Tests.App;

public class UIComponentLoaderTests : ScreenFixture
{
    [Fact]
    public void A_part_of_a_screen_is_made_once_until_it_is_cleaned_up()
    {
        Host.Assets.Register(
            "ui/badge",
            static () => new Template("badge", static () => new SceneObject("badge", new RectTransform { AnchoredPosition = Vector2.One }))
        );
        var loader = new UIComponentLoader(new KeyedAssetProvider(Host.Assets, Host.Scenes, Host.Tasks), Instantiator);
        var asked = (First: Load(), Second: Load());
        var badge = Host.Run(asked.First);
        Assert.Same(badge, Host.Run(asked.Second));
        Assert.Same(Canvas.Transform, badge.Transform.Parent);
        // The template sits at (1, 1), so zero shows that the loader resets the position.
        Assert.Equal(Vector2.Zero, ((RectTransform)badge.Transform).AnchoredPosition);

        loader.Cleanup();
        Assert.Null(loader.SpawnedObject);
        Assert.NotSame(badge, Host.Run(Load()));
        // The old badge is counted out after one more frame, which leaves the new one as the only
        // child.
        Host.RunFrames(1);
        Assert.Single(Canvas.Transform.Children);

        Task<SceneObject> Load() => loader.LoadAndInstantiateAsync("ui/badge", Canvas.Transform);
    }
}
