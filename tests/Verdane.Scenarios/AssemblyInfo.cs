// Every scenario is one or more whole games, and those that meet in real time must not starve.
[assembly: CollectionBehavior(MaxParallelThreads = 4)]
