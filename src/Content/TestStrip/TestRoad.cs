/*
 * Leads from the menu onto an open map with a drivable car, and back. ShowUIFromMenu registers the
 * road's state and starts GoAsync, which changes the state behind the loading curtain. TestRoadGSM
 * loads the map on entering, puts in the car and a listener for Escape, and unloads the scene on
 * leaving. The way back runs through the same GoAsync, so one flag guards both directions.
 */
using Slipline.Content.Maps;
using Slipline.Engine;
using Slipline.Engine.Input;
using Slipline.Game.App.States;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Content.TestStrip;

/// <summary>Stands in for the choice of a mode until there is one: leads straight onto a road. Esc leads back.</summary>
public sealed class TestRoad(IGame game, IGsmStateFactory states, ILoadingCurtainService curtain) : IGameModeSelectorUIService
{
    private bool _isUnderWay;

    public void ShowUIFromMenu()
    {
        game.TryRegisterState<TestRoadGSM>(states);
        GoAsync<TestRoadGSM>().Forget("The way onto the test road");
    }

    public Task AnimateSlideShowAsync() => Task.CompletedTask;
    public Task AnimateSlideHideAsync() => Task.CompletedTask;

    public async Task GoAsync<TState>() where TState : class, IGSMState
    {
        // A call during a change returns at once and is dropped, not queued, so a repeated key
        // press starts no second change.
        if (_isUnderWay) return;
        _isUnderWay = true;
        try
        {
            await curtain.ShowWithLoadingAsync(1);
            await game.ChangeStateAsync<TState>();
        }
        finally
        {
            // Runs after a failure too, so the flag does not block later calls and the curtain
            // does not stay down.
            _isUnderWay = false;
            await curtain.HideAsync();
        }
    }
}

public sealed class TestRoadGSM(GameHost host, IGameModeSelectorUIService road) : IGSMState
{
    private Scene? _scene;

    public Task OnEnterAsync()
    {
        // The car brings services of its own, which are not for the game's scenes.
        var inject = host.Scenes.Inject;
        var map = OpenMap.Load(host, OpenMap.Hashes.First());
        var (position, rotation) = map.PlaceAt(50, 2.15f);
        TestCar.Put(_scene = map.Scene, position, rotation);
        // Has to come after Put, which is where the car's own services come in.
        host.Scenes.Inject = inject;
        // The cast holds only while TestRoad is the bound selector service.
        _scene.Add(new SceneObject("Way back")).Add(new WayBack { Leave = () => ((TestRoad)road).GoAsync<MenuGSM>().Forget("The way home") });
        return host.Tasks.Frames(2);
    }

    public Task OnExitAsync()
    {
        if (_scene != null) host.Scenes.Unload(_scene);
        return Task.CompletedTask;
    }

    private sealed class WayBack : Component, IUpdate
    {
        public required Action Leave { get; init; }

        public void Update()
        {
            if (Host.Input.WasPressed(Key.Escape)) Leave();
        }
    }
}
