namespace Slipline.Engine.Tests;

public class SceneTests
{
    private readonly List<string> _calls = [];

    private sealed class Probe(string name, List<string> calls) : Component, IUpdate, IFixedUpdate, ILateUpdate, IPostLateUpdate
    {
        protected override void OnWake() => calls.Add($"{name} wake");

        protected override void OnEnabled() => calls.Add($"{name} on");

        protected override void OnStart() => calls.Add($"{name} start");

        protected override void OnDisabled() => calls.Add($"{name} off");

        protected override void OnDestroyed() => calls.Add($"{name} destroyed");

        public void FixedUpdate() => calls.Add($"{name} step");

        public void Update() => calls.Add($"{name} update");

        public void LateUpdate() => calls.Add($"{name} late");

        public void PostLateUpdate() => calls.Add($"{name} post");
    }

    [Fact]
    public void Callbacks_run_in_order_from_waking_to_destruction()
    {
        var host = new GameHost { Report = (where, e) => throw new InvalidOperationException(where, e) };
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        child.Add(new Probe("child", _calls));
        parent.Add(new Probe("parent", _calls));
        Assert.Empty(_calls);

        host.Scenes.Active.Add(parent);
        Assert.Equal(["parent wake", "parent on", "child wake", "child on"], _calls);

        _calls.Clear();
        host.Frame(0.02f);
        Assert.Equal(
            [
                "parent start",
                "child start",
                "parent step",
                "child step",
                "parent update",
                "child update",
                "parent late",
                "child late",
                "parent post",
                "child post",
            ],
            _calls
        );

        _calls.Clear();
        parent.SetActive(false);
        parent.SetActive(true);
        Assert.Equal(["parent off", "child off", "parent on", "child on"], _calls);

        _calls.Clear();
        child.Destroy();
        Assert.False(child.IsGone());
        host.Frame(0.001f);
        Assert.True(child.IsGone());
        Assert.Equal(["child off", "child destroyed"], _calls[^2..]);
    }
}
