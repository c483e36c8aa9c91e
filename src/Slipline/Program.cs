using Slipline.Engine;

var host = new GameHost();
host.Frame(0.02f);
Log.Info("Slipline");
