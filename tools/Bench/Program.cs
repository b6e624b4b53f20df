using Marigold.Bench;

// Each line is a figure: its name, its value, its aim, and whether it is met. Nothing here fails a build.
ContentFigures.Report();
SaveFigures.Report();
