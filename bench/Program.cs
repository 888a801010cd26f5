using Quorel.Bench;
using Quorel.Content;

// Says what the game costs, each figure beside its goal. Only a quiet machine gives figures that mean something.
// A folder as its argument gets a picture of each scene that is measured.
ContentBuilder.Build("content", ".content");
if (!Assets.Mount(".content")) return 1;
ComponentType.Register(typeof(Quorel.GameMain).Assembly);

Text.Language = TextLanguage.English;

Report.Heading("Once each");
Chores.MeasureStart();
Chores.MeasureRows();
Chores.MeasureScript();

using var screen = new BenchScreen(1280, 720) { Folder = args.FirstOrDefault() };
using (var tour = new GameTour(screen)) tour.Measure();
return HeavyScene.Measure(screen) ? 0 : 1;
