/*
 * Checks a pool of components built from templates, and a random draw that avoids immediate
 * repeats. The pool tests resolve an instantiator from a container, give the pool factories that
 * make a scene object with a Puff, then retrieve, return or destroy elements and watch IsLive and
 * ElementsOutOfPool. Puff's callback lets a test call back into the pool while an element is being
 * switched off. The draw test uses neither host nor pool.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.Tests.Foundation;

public class PoolTests
{
    private sealed class Puff : Component
    {
        public Action? SwitchedOff { get; set; }

        protected override void OnDisabled() => SwitchedOff?.Invoke();
    }

    [Fact]
    public void Elements_come_back_and_are_handed_out_again()
    {
        var host = TestGame.Create();
        var instantiator = Container
            .Build(host, static bind => bind.Single<ContainerSceneObjectInstantiator>())
            .Resolve<ISceneObjectInstantiator>();
        Template<Puff> Make(string name) =>
            new(
                name,
                () =>
                {
                    var puff = new SceneObject(name);
                    puff.Add<Puff>();
                    return puff;
                }
            );
        var pool = new TemplatesPoolWithoutCallbacks<Puff>("puffs", instantiator, Make("white"), Make("grey"));

        var (first, second) = (
            pool.RetrieveElement(Vector3.UnitX, Quaternion.Identity),
            pool.RetrieveElement(Vector3.Zero, Quaternion.Identity)
        );
        // The first two elements come from different templates, but which comes first is open, so
        // the names are sorted before comparing.
        Assert.Equal(["grey", "white"], new[] { first.SceneObject.Name, second.SceneObject.Name }.Order());

        pool.ReturnElement(first);
        // The second return must change nothing. An element stored twice could later be handed to
        // two callers at once.
        pool.ReturnElement(first);
        Assert.True(!first.IsLive && pool.ElementsOutOfPool is [var left] && left == second);
        // The stored element is used again before a new one is built, and it takes on the
        // requested position and parent and becomes live.
        Assert.Same(first, pool.RetrieveElement(Vector3.UnitZ, Quaternion.Identity, second.Transform));
        Assert.True(first.IsLive && first.Transform.Position == Vector3.UnitZ && first.Transform.Parent == second.Transform);

        // An element that was destroyed in the pool is not returned.
        pool.ReturnElement(first);
        first.SceneObject.DestroyNow();
        var third = pool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        Assert.NotSame(first, third);

        // Here the element is destroyed while in use, so it must drop out of the list of elements
        // outside the pool without being returned.
        third.SceneObject.DestroyNow();
        Assert.Equal([second], pool.ElementsOutOfPool);
        pool.Cleanup();
        // Cleanup also destroys elements still in use, such as second. The frame leaves time for a
        // destruction that is not immediate.
        host.Frame(0.02f);
        Assert.True(second.IsGone());
    }

    [Fact]
    public void All_elements_return_although_one_takes_others_along()
    {
        var instantiator = Container
            .Build(TestGame.Create(), static bind => bind.Single<ContainerSceneObjectInstantiator>())
            .Resolve<ISceneObjectInstantiator>();
        var pool = new TemplatesPoolWithoutCallbacks<Puff>(
            "puffs",
            instantiator,
            new Template<Puff>("puff", static () => new SceneObject("puff").Add<Puff>().SceneObject)
        );
        var puffs = Enumerable.Range(0, 4).Select(i => pool.RetrieveElement(new Vector3(i, 0, 0), Quaternion.Identity)).ToList();
        // Returning the fourth element switches it off, which returns the first and third in the
        // middle of ReturnAllElements. The pool must cope with its own collection changing while
        // it works through it.
        puffs[3].SwitchedOff = () =>
        {
            pool.ReturnElement(puffs[0]);
            pool.ReturnElement(puffs[2]);
        };

        pool.ReturnAllElements();
        Assert.Empty(pool.ElementsOutOfPool);
        Assert.DoesNotContain(puffs, static puff => puff.IsLive);
    }

    [Fact]
    public void Prepared_elements_are_built_once_and_leave_the_random_numbers_alone()
    {
        var host = TestGame.Create();
        var instantiator = Container
            .Build(host, static bind => bind.Single<ContainerSceneObjectInstantiator>())
            .Resolve<ISceneObjectInstantiator>();
        var built = 0;
        Template<Puff> Make(string name) =>
            new(
                name,
                () =>
                {
                    built++;
                    return new SceneObject(name).Add<Puff>().SceneObject;
                }
            );
        var pool = new TemplatesPoolWithoutCallbacks<Puff>("puffs", instantiator, Make("white"), Make("grey"));
        // Seeding twice with 3 gives the same sequence. If Prepare drew from this source, the next
        // number would no longer be the expected one, and the outcome of seeded rules would depend
        // on whether a pool was prepared.
        RandomSource.Rules.Seed(3);
        var expected = RandomSource.Rules.Range(0, 1000);
        RandomSource.Rules.Seed(3);
        pool.Prepare(2);
        // Prepare counts per template: 2 elements for each of 2 templates make 4, and none of them
        // counts as taken.
        Assert.Equal((4, expected, 0), (built, RandomSource.Rules.Range(0, 1000), pool.ElementsOutOfPool.Count));

        var taken = Enumerable.Range(0, 4).Select(i => pool.RetrieveElement(new Vector3(i, 0, 0), Quaternion.Identity)).ToList();
        // Four retrievals use up exactly the prepared stock, so nothing new is built until the
        // fifth one below.
        Assert.Equal(4, built);
        Assert.All(taken.Index(), static item => Assert.True(item.Item.IsLive && item.Item.Transform.Position.X == item.Index));
        pool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        Assert.Equal(5, built);
    }

    [Fact]
    public void Draws_never_repeat_at_once()
    {
        var draw = new ExclusiveRandom<int>([1, 2, 3]);
        var last = 0;
        for (var round = 0; round < 50; round++)
        {
            int[] drawn = [draw.GetNext(), draw.GetNext(), draw.GetNext()];
            // Three draws make a full round with each item once, so a repeat could only occur
            // where two rounds meet. The initial 0 is not an item, so the first check always
            // passes.
            Assert.NotEqual(last, drawn[0]);
            Assert.Equal([1, 2, 3], drawn.Order());
            last = drawn[2];
        }

        // What is left is what came last, while others are in the next round.
        draw.Reset();
        foreach (var other in new[] { 1, 2, 3 }.Where(item => item != last))
            draw.TryRemoveFromNext(other);
        // If last is 2, then 1 and 3 have been removed and only 2 remains in this round, so the
        // draw has to give 1 or 3.
        Assert.NotEqual(last, draw.GetNext());
    }
}
