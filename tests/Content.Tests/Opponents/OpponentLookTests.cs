/*
 * Checks the looks of opponents' cars and when these cars, or lorries, fade or vanish so as not to
 * hide the player. The first tests compare the catalogue of looks, their number plates and their
 * previews. The later ones place an opponent near the player, run the race briefly so that the
 * view can catch up, and read the alpha of the paint, the state of the renderers or the lamps.
 * Which camera is active matters, so some tests switch to the driver's seat halfway.
 */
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
        // Takes the cars that have a look away from the list of cars; whatever is left would be a
        // car no opponent can drive.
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
                // The player's version of the model is in the comparison too, so an opponent
                // cannot carry its plate either.
                SceneObject[] cars = [CarList.Build(looks.Key), .. looks.Select(OpponentCar.Build)];
                Assert.Distinct(cars.Select(PrintedPixels));
            }
        );

        static string PrintedPixels(SceneObject car)
        {
            var mesh = car.Require<CarModel>().Shell.Mesh!;
            // The texture coordinates of the printed part tell which piece of the print texture it
            // shows, so equal strings would mean equal plates.
            return string.Join(' ', mesh.Parts[(int)CarSlot.Print].Select(corner => mesh.Vertices[corner].Uv));
        }
    }

    [Fact]
    public void A_line_up_is_sorted_and_its_cars_race_in_the_paint_of_their_previews()
    {
        using var race = new OpponentDrive();
        var visuals = race.Get<IPvpBotVisualsService>();

        // The higher class is asked for first, so a result in the order of the request would fail
        // the check of rising performance points. Four places in one class also test that no look
        // is dealt twice.
        var hashes = visuals.CalculateRandomCarHashesSorted([CarTierLevel.Level3, .. Enumerable.Repeat(CarTierLevel.Level2, 4)]);
        var look = OpponentLooks.All.Single(look => look.Hash == hashes[0]);
        var preview = race.Host.Run(
            race.Get<IPvpBotVisualPreviewService>().SpawnPvpBotPreviewAsync(look.Hash, new(default, Quaternion.Identity))
        );
        var rival = race.AddOpponent(OpponentDrive.Steady(100), look: look);

        Assert.Distinct(hashes);
        Assert.Equal(hashes.Select(visuals.GetCarPerformancePoints).Order(), hashes.Select(visuals.GetCarPerformancePoints));
        // The preview may pick among several body colours, so it is first checked against the
        // choice and then against the car in the race.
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
        // Switched off while the cars are 1 m apart and overlap. Turning solid now would push them
        // into each other, so the car has to stay faded.
        ghosts.SetIsGhost(false);
        race.Run(0.5f);
        Assert.True(bot.Overlaps(race.Player) && !bot.hasCooldownAfterHit);
        Assert.InRange(Paint(bot.View).A, 0.05f, 0.46f);
        // Only the opponent may fade; a material shared with the player's car would show up here.
        Assert.DoesNotContain(
            race.Player.View.SceneObject.GetAllInChildren<MeshRenderer>().SelectMany(static r => r.Materials),
            static m => m.Fades
        );

        // Eight metres behind at 40 km/h, or 11.1 m/s, the player first leaves the overlap and
        // then runs into the opponent. The hit at its back proves that it is solid again and does
        // not just look so.
        race.Place(race.Player, 393, 4, kmh: 40);
        race.Run(0.7f);
        Assert.Equal(1, Paint(bot.View).A);
        Assert.True(bot.isHitAtBack && bot.isInteractableWithBackgroundCars);
    }

    /// <summary>
    /// Far off a ghost is opaque, close by it has 0.45, and in front of the camera 0.1. The case
    /// with 0.8625 is on the way between: 0.45 plus three quarters of the remaining 0.55.
    /// </summary>
    [Theory]
    [InlineData(0, 14, 1)]
    [InlineData(3, 9, 0.8625f)]
    [InlineData(0, 5, 0.45f)] // just ahead
    [InlineData(1.9f, 0, 0.45f)] // side by side
    [InlineData(0, 2, 0.45f)] // half inside the player's car
    [InlineData(0.5f, -3, 0.1f)] // between the chase camera and the player
    public void A_ghost_fades_by_its_nearness_and_more_where_it_hides_the_player(float across, float ahead, float alpha)
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 400 + ahead, 2 + across, kmh: 0);
        race.Run(0.5f);

        Assert.Equal(alpha, Paint(bot.View).A, 0.03f);
    }

    [Fact]
    public void All_of_a_ghost_fades_at_speed()
    {
        using var race = new OpponentDrive("coast-night");
        var bot = race.AddOpponent(OpponentDrive.Steady(100), PvpBotInteractability.Ghost).Bot;
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 100);
        race.Place(bot, 404, 2, kmh: 100);
        race.Run(0.3f);

        var car = bot.View.SceneObject;
        var looks = car.GetAllInChildren<MeshRenderer>().SelectMany(static part => part.Materials).Distinct();
        // Glowing surfaces are left out here; the lamps are checked by their brightness instead,
        // which must sink about as far as the paint's alpha.
        Assert.All(
            looks.Where(static look => look.Surface != Surface.Glow),
            static look => Assert.True(look.Fades && look.BaseColor.A < 0.5f, $"{look.Name} stays solid.")
        );
        Assert.All(car.GetAllInChildren<Lamp>(), static lamp => Assert.InRange(lamp.Brightness, 0.4f, 0.5f));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 3.5f)] // the player touches it from behind
    [InlineData(0.8f, -3)] // its front reaches into the player's boot
    public void A_ghost_that_overlaps_the_player_is_hidden_from_the_drivers_seat_with_its_indicator(float across, float ahead)
    {
        using var race = new OpponentDrive();
        var bot = race.AddOpponent(OpponentDrive.Steady(0), PvpBotInteractability.Ghost).Bot;
        var camera = race.Get<IGameCameraService>();
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Place(bot, 400 + ahead, 2 + across, kmh: 0);
        race.Run(0.5f);
        var parts = bot.View.SceneObject.GetAllInChildren<MeshRenderer>();
        var mark = race.Host.Scenes.FindInScenes<GameScreen>()!.OffScreenIndicatorsHolder.Indicators[0].Indicator.SceneObject;
        // Shows that the car and its mark are visible from outside, so that their absence below is
        // due to the change of camera.
        Assert.Contains(parts, static part => part.IsLive);
        Assert.True(mark.ActiveSelf);

        // Steps through the camera modes until the driver's seat comes up, so the test does not
        // depend on their order.
        while (camera.ShownMode != GameCameraMode.FPV_Rig)
            camera.ChangeCameraMode();
        race.Run(2 * TestGame.FrameSeconds);
        Assert.DoesNotContain(parts, static part => part.IsLive);
        Assert.False(mark.ActiveSelf);
        Assert.DoesNotContain(bot.View.SceneObject.GetAllInChildren<Lamp>(), static lamp => lamp.IsLive);

        // At 6 m ahead the cars no longer overlap. The ghost must come back although the camera is
        // still in the driver's seat, faded as a near one.
        race.Place(bot, 406, 2, kmh: 0);
        race.Run(0.5f);
        Assert.True(bot.isNearPlayer);
        Assert.Contains(parts, static part => part.IsLive);
        Assert.Equal(0.45f, Paint(bot.View).A, 0.01f);
    }

    [Fact]
    public void A_lorry_between_the_camera_and_the_player_is_hidden()
    {
        using var race = new OpponentDrive();
        var camera = race.Get<IGameCameraService>();
        var traffic = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Size3D));
        race.AddTraffic();
        race.WaitForGo();
        // Traffic is mixed, so the race goes on second by second until a vehicle taller than 2.5 m
        // turns up.
        while (!traffic.Any(IsLorry))
            race.Run(1, new LaneDriver(2));
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Run(0.5f);
        var lorry = traffic.First(IsLorry);

        // The lorry right behind the player is hidden from the chase camera, but shown when it is
        // in front. From the driver's seat it can be shown behind as well.
        Assert.False(IsSeenAt(-1)); // the camera is in its body
        Assert.True(IsSeenAt(1));
        while (camera.ShownMode != GameCameraMode.FPV_Rig)
            camera.ChangeCameraMode();
        Assert.True(IsSeenAt(-1));

        static bool IsLorry(GameEntity car) => car.Size3D.Y > 2.5f;

        bool IsSeenAt(int side)
        {
            var player = race.Player.View.SceneObject.Transform;
            // Half of both lengths plus 0.6 m leaves 0.6 m between the bumpers: a lorry of 10 m
            // and a car of 4.4 m have their centres 7.8 m apart.
            var apart = (lorry.Size3D.Z + race.Player.Size3D.Z) / 2 + 0.6f;
            lorry.Rigidbody.Transform.SetPositionAndRotation(player.Position + player.Forward * (side * apart), player.Rotation);
            // Without this the lorry would carry its old speed out of the chosen place during the
            // two frames.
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

        // Both calls fail for different reasons, an undefined interactability and an unknown hash.
        // The group follows the entities as they come and go, so an entity left by either call
        // would still be in it at the end.
        Assert.Throws<NotImplementedException>(() => race.AddOpponent(OpponentDrive.Steady(100), (PvpBotInteractability)5));
        Assert.Throws<InvalidOperationException>(() =>
            race.AddOpponent(OpponentDrive.Steady(100), look: OpponentLooks.All[0] with { Hash = -1 })
        );
        Assert.Empty(bots);
    }

    /// <summary>
    /// The alpha of this colour is what the tests read as the degree of fading.
    /// </summary>
    private static Color Paint(EntityView car) => car.SceneObject.Require<CarModel>()[CarSlot.Paint].BaseColor;
}
