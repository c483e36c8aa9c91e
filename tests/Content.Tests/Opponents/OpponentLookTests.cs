using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Ai;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Opponents;

public class OpponentLookTests
{
    [Fact]
    public void Every_car_and_class_has_looks_of_its_own()
    {
        var looks = OpponentLooks.All;
        Assert.Empty(CarList.All.Select(static car => car.Hash).Except(looks.Select(static look => look.Car.Hash)));
        Assert.All(Enum.GetValues<CarTierLevel>(), level => Assert.True(looks.Count(look => look.Car.Class == level) >= 4, $"{level}"));
        Assert.Distinct(looks.Select(static look => look.Hash));
        Assert.Distinct(OpponentLooks.Configs.Select(static look => look.CarName));
        Assert.Distinct(looks.Select(static look => look.Livery.Number));
        Assert.All(looks, static look => Assert.True(RimList.Designs.ContainsKey(look.Rim), look.Edition));
    }

    [Fact]
    public void Cars_of_one_model_carry_different_number_plates()
    {
        Assert.All(
            OpponentLooks.All.GroupBy(static look => look.Car),
            static looks =>
            {
                SceneObject[] cars = [CarList.Build(looks.Key), .. looks.Select(OpponentCar.Build)];
                Assert.Distinct(cars.Select(PrintedPixels));
            }
        );

        static string PrintedPixels(SceneObject car)
        {
            var mesh = car.Require<CarModel>().Shell.Mesh!;
            return string.Join(' ', mesh.Parts[(int)CarSlot.Print].Select(corner => mesh.Vertices[corner].Uv));
        }
    }

    [Fact]
    public void A_line_up_is_sorted_and_its_cars_race_in_the_paint_of_their_previews()
    {
        using var race = new OpponentDrive();
        var visuals = race.Get<IPvpBotVisualsService>();

        var hashes = visuals.CalculateRandomCarHashesSorted([CarTierLevel.Level3, .. Enumerable.Repeat(CarTierLevel.Level2, 4)]);
        var look = OpponentLooks.All.Single(look => look.Hash == hashes[0]);
        var preview = race.Host.Run(
            race.Get<IPvpBotVisualPreviewService>().SpawnPvpBotPreviewAsync(look.Hash, new(default, Quaternion.Identity))
        );
        var rival = race.AddOpponent(OpponentDrive.Steady(100), look: look);

        Assert.Distinct(hashes);
        Assert.Equal(hashes.Select(visuals.GetCarPerformancePoints).Order(), hashes.Select(visuals.GetCarPerformancePoints));
        Assert.Contains(Paint(preview), look.ToConfig().BodyColors);
        Assert.Equal(Paint(preview), Paint(rival.Bot.View));
    }

    [Fact]
    public void A_ghost_fades_and_becomes_solid_only_once_the_cars_are_apart()
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0)).Bot;
        var ghosts = race.Get<IGhostSystemService>();
        race.WaitForGo();
        ghosts.SetIsGhost(true);
        race.Run(0.1f);

        race.Place(race.Player, 400, 4, kmh: 0);
        race.Place(bot, 401, 4, kmh: 0);
        race.Run(0.1f);
        ghosts.SetIsGhost(false);
        race.Run(0.5f);
        Assert.True(bot.Overlaps(race.Player) && !bot.hasCooldownAfterHit);
        Assert.DoesNotContain(bot.View.SceneObject.GetAllInChildren<MeshRenderer>(), static part => part.IsLive);
        Assert.DoesNotContain(
            race.Player.View.SceneObject.GetAllInChildren<MeshRenderer>().SelectMany(static r => r.Materials),
            static m => m.Fades
        );

        race.Place(race.Player, 393, 4, kmh: 40);
        race.Run(0.7f);
        Assert.Equal(1, Paint(bot.View).A);
        Assert.True(bot.isHitAtBack && bot.isInteractableWithBackgroundCars);
    }

    [Theory]
    [InlineData(0, 5.6f, false)] // just ahead
    [InlineData(2.1f, 0, false)] // side by side
    [InlineData(0, -5.2f, true)] // behind, under the chase camera
    public void A_ghost_fades_only_between_the_camera_and_the_player(float across, float ahead, bool fades)
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 400 + ahead, 2 + across, kmh: 0);
        race.Run(0.5f);

        Assert.True(bot.isNearPlayer);
        Assert.Equal(fades, Paint(bot.View).A < 0.85f);
        Assert.Equal(!fades, Paint(bot.View).A > 0.99f);
    }

    [Fact]
    public void A_ghost_that_hides_the_player_leaves_no_more_than_a_faint_veil()
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 397, 2.5f, kmh: 0);
        race.Run(0.5f);

        Assert.InRange(Paint(bot.View).A, 0.05f, 0.2f);
    }

    [Theory]
    [InlineData(0, 1, false)] // inside the player's car
    [InlineData(2.2f, 1, true)] // side by side
    [InlineData(0, 40, true)] // seen over the roof
    public void The_indicator_of_a_rival_disappears_behind_the_players_car(float across, float ahead, bool isShown)
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 400 + ahead, 2 + across, kmh: 0);
        race.Run(1.5f); // the camera catches up

        var mark = race.Host.Scenes.FindInScenes<GameScreen>()!.OffScreenIndicatorsHolder.Indicators[0];
        Assert.Equal(isShown, mark.Indicator.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(0, 3.5f, true)] // the player touches it from behind
    [InlineData(0.8f, -3, true)] // its front reaches into the player's boot
    public void A_ghost_inside_the_player_is_hidden_and_one_that_only_overlaps_from_the_drivers_seat(
        float across,
        float ahead,
        bool isSeenFromOutside
    )
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        var camera = race.Get<IGameCameraService>();
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 400 + ahead, 2 + across, kmh: 0);
        race.Run(0.5f);
        var parts = bot.View.SceneObject.GetAllInChildren<MeshRenderer>();
        Assert.Equal(isSeenFromOutside, parts.Any(static part => part.IsLive));

        while (camera.ShownMode != GameCameraMode.FPV_Rig)
            camera.ChangeCameraMode();
        race.Run(TestGame.FrameSeconds);
        Assert.DoesNotContain(parts, static part => part.IsLive);
        Assert.DoesNotContain(bot.View.SceneObject.GetAllInChildren<Lamp>(), static lamp => lamp.IsLive);

        race.Place(bot, 406, 2, kmh: 0);
        race.Run(0.5f);
        Assert.True(bot.isNearPlayer);
        Assert.Contains(parts, static part => part.IsLive);
        Assert.Equal(1, Paint(bot.View).A, 0.01f);
    }

    [Fact]
    public void A_lorry_between_the_camera_and_the_player_is_hidden()
    {
        using var race = new OpponentDrive();
        var camera = race.Get<IGameCameraService>();
        var traffic = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Size3D));
        race.AddTraffic();
        race.WaitForGo();
        while (!traffic.Any(IsLorry))
            race.Run(1, new LaneDriver(2));
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Run(0.5f);
        var lorry = traffic.First(IsLorry);

        Assert.False(IsSeenAt(-1)); // the camera is in its body
        Assert.True(IsSeenAt(1));
        while (camera.ShownMode != GameCameraMode.FPV_Rig)
            camera.ChangeCameraMode();
        Assert.True(IsSeenAt(-1));

        static bool IsLorry(GameEntity car) => car.Size3D.Y > 2.5f;

        bool IsSeenAt(int side)
        {
            var player = race.Player.View.SceneObject.Transform;
            var apart = (lorry.Size3D.Z + race.Player.Size3D.Z) / 2 + 0.6f;
            lorry.Rigidbody.Transform.SetPositionAndRotation(player.Position + player.Forward * (side * apart), player.Rotation);
            lorry.Rigidbody.Velocity = Vector3.Zero;
            race.Run(2 * TestGame.FrameSeconds);
            return lorry.View.SceneObject.Require<CarModel>().Shell.IsLive;
        }
    }

    [Fact]
    public void A_failed_creation_leaves_no_car()
    {
        using var race = new OpponentDrive();
        var bots = Contexts.sharedInstance.game.GetGroup(GameMatcher.PvpBot);

        Assert.Throws<NotImplementedException>(() => race.AddOpponent(OpponentDrive.Steady(100), (PvpBotInteractability)5));
        Assert.Throws<InvalidOperationException>(() =>
            race.AddOpponent(OpponentDrive.Steady(100), look: OpponentLooks.All[0] with { Hash = -1 })
        );
        Assert.Empty(bots);
    }

    private static Color Paint(EntityView car) => car.SceneObject.Require<CarModel>()[CarSlot.Paint].BaseColor;
}
