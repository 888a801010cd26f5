using Quorel.Desktop;

return Launcher.Run(args, "Start", typeof(Quorel.MathUtility).Assembly);
