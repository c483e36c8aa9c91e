using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Game.Presentation;

namespace Slipline.Game.Race;

/// <summary>Plays a sequence of camera shots around the player's car, which ends by blending into the race camera.</summary>
public sealed class FlyCameraCountdownAnimationBehaviour : Component, IFlyCameraCountdownBehaviour, ILateUpdate
{
    private IGameCameraService _cameras = null!;
    private Group<GameEntity> _players = null!;
    private bool _isTimelineRun;

    public required Timeline PlayableDirector { get; init; }

    /// <summary>The last shot, which is the race camera's.</summary>
    public required string GameCameraClipName { get; init; }

    public void SetDependencies(IGameCameraService cameras, GameContext game) =>
        (_cameras, _players) = (cameras, game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Transform)));

    public float GetTotalAnimationDuration() => PlayableDirector.Length;

    public bool IsCompleted() => _isTimelineRun && !PlayableDirector.IsPlaying;

    public void LateUpdate() => SnapToPlayer();

    protected override void OnStart()
    {
        _isTimelineRun = true;
        // Without a race camera the flight has no end, so the race begins at once.
        if (ActiveCamera.RigBlender is not { } blender || _cameras.CurrentModeVirtualCamera is not { } camera)
            return;
        SnapToPlayer();
        PlayableDirector.BindRigBlender(blender);
        PlayableDirector.BindRigCamera(camera, GameCameraClipName);
        PlayableDirector.PlayFromStart();
    }

    private void SnapToPlayer()
    {
        foreach (var player in _players)
            Transform.SetPositionAndRotation(player.Transform.Position, player.Transform.Rotation);
    }
}

public sealed class FlyCameraCountdownBehaviourRegistrar : MetaEntityViewComponentRegistrar
{
    public override void RegisterComponents(MetaEntity entity) =>
        entity.ReplaceFlyCameraCountdownBehaviour(SceneObject.Require<IFlyCameraCountdownBehaviour>());

    public override void UnregisterComponents(MetaEntity entity)
    {
        if (entity.hasFlyCameraCountdownBehaviour)
            entity.RemoveFlyCameraCountdownBehaviour();
    }
}
