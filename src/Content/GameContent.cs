/*
 * Fills the asset registry by calling the Register method of each content area, then adds a few
 * developer views and the static data itself. GameStart calls it before it creates a scene or
 * composes the services, so that the keys are known by the time something asks for them.
 */
using Slipline.Content.Cameras;
using Slipline.Content.Campaign;
using Slipline.Content.Cars;
using Slipline.Content.Events;
using Slipline.Content.Garage;
using Slipline.Content.Icons;
using Slipline.Content.Maps;
using Slipline.Content.Music;
using Slipline.Content.Screens;
using Slipline.Content.Sounds;
using Slipline.Engine.Assets;
using Slipline.Engine.Data;
using Slipline.Game.Config;
using Slipline.Game.Developer;
using Slipline.Game.Foundation;

namespace Slipline.Content;

/// <summary>Registers every asset that the game loads by key. Each folder adds its own.</summary>
public static class GameContent
{
    public static void Register(AssetRegistry assets)
    {
        RaceCameras.Register(assets);
        OlderCameras.Register(assets);
        CountdownFlights.Register(assets);
        RivalLineUp.Register(assets);
        CarList.Register(assets);
        OpponentLooks.Register(assets);
        WheelCatalogues.Register(assets);
        CarAssets.Register(assets);
        TrafficList.Register(assets);
        DriverFigure.Register(assets);
        Showroom.Register(assets);
        MapTraffic.Register(assets);
        MapList.Register(assets);
        CampaignContent.Register(assets);
        EventContent.Register(assets);
        GameSounds.Register(assets);
        GameIcons.Register(assets);
        GameMusic.Register(assets);
        GameScreens.Register(assets);
        TutorialContent.Register(assets);
        MissionsView.RegisterData(assets);
        RewardHolders.Register(assets);
        DrivingHud.Register(assets);
        // The lambdas put off touching the templates until the registry calls them, so registering
        // does not build these views.
        assets.Register(DebugConsole.DebugConsoleAddress, static () => DebugConsoleView.Template);
        assets.Register(GizmosLoader.TextsAddress, static () => GizmoTexts.Template);
        assets.Register(FrameRateMeter.FrameRateMeterAddress, static () => FrameRateMeterView.Template);
        // The file's data passes through CampaignContent.Checked, and then the maps and the looks
        // of the bots are replaced by the lists kept in code: values for these two in the file
        // have no effect. The other bot settings stay as the file has them. They are copied from
        // the data as read, not from the result of Checked, and the file must contain a
        // PvpBotConfig, since "with" fails on null.
        assets.RegisterData<StaticDataConfig>(
            StaticDataConfig.Address,
            "static_data.json",
            static data =>
                CampaignContent.Checked(data) with
                {
                    RaceMapConfigs = MapList.Configs,
                    PvpBotConfig = data.PvpBotConfig with { BotVisualConfigs = OpponentLooks.Configs },
                }
        );
    }
}
